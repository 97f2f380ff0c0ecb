namespace Engine.Window;

/// <summary>The GLSL sources. Colours use premultiplied alpha throughout.</summary>
internal static class Shaders
{
    /// <summary>Data: palette row, greyness, tint, page. The attribute layout matches <see cref="Drawing.Vertex"/>.</summary>
    public const string Quads = """
        uniform vec4 view;
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 light;
        layout(location = 3) in uvec4 data;
        out vec3 at;
        flat out vec4 tone;
        flat out vec4 values;
        void main()
        {
            at = vec3(uv, float(data.w));
            tone = vec4(light.rgb * light.a, light.a);
            values = vec4((float(data.x) + 0.5) / 256.0, vec3(data.yzx) / 255.0);
            gl_Position = vec4(position * view.xy + view.zw, 0.0, 1.0);
        }
        """;

    private const string Inputs = """
        uniform sampler2DArray pages;
        uniform sampler2D palette;
        in vec3 at;
        flat in vec4 tone;
        flat in vec4 values;
        out vec4 colour;
        float luma(vec3 c) { return dot(c, vec3(0.299, 0.587, 0.114)); }

        """;

    public const string Plain = Inputs + "void main() { colour = texture(pages, at) * tone; }";

    public const string Silhouette = Inputs + "void main() { colour = tone * texture(pages, at).a; }";

    public const string Glow = Inputs + "void main() { colour = vec4(texture(pages, at).rgb * tone.rgb, 0.0); }";

    public const string Figure = Inputs + """
        void main()
        {
            vec4 c = texture(pages, at);
            vec3 s = c.rgb / max(c.a, 0.004);
            float spread = max(s.r, max(s.g, s.b)) - min(s.r, min(s.g, s.b));
            float neutral = 1.0 - clamp((spread - 0.01) * 50.0, 0.0, 1.0);
            s = mix(s, texture(palette, vec2(s.g, values.x)).rgb, values.z * neutral);
            s = mix(s, vec3(0.431 + 0.62 * luma(s)), values.y);
            colour = vec4(s * c.a, c.a) * tone;
        }
        """;

    public const string Effect = Inputs + """
        void main()
        {
            vec4 c = texture(pages, at);
            float greyness = values.w * 255.0 / 127.0 - 1.0;
            float lightness = values.y * 255.0 / 127.0 - 1.0;
            vec3 s = c.rgb / max(c.a, 0.004);
            s = clamp(mix(s, vec3(luma(s)), greyness) + lightness, 0.0, 1.0);
            colour = vec4(s * c.a, c.a) * tone;
        }
        """;

    /// <summary>Darkens the light buffer, in which 1 means unlit: a soft spot whose bright middle grows with its hardness.</summary>
    public const string Spot = Inputs + """
        void main()
        {
            float middle = values.y;
            float away = length(at.xy);
            colour = vec4(1.0 - tone.a * (1.0 - smoothstep(min(middle, 0.98), 1.0, away)));
        }
        """;

    public const string Screen = """
        uniform vec4 view;
        layout(location = 0) in vec2 position;
        out vec2 at;
        void main()
        {
            at = position;
            gl_Position = vec4(position * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    /// <summary>
    /// Outputs two colours: one is added to the frame, the other multiplies it. The haze is thinner where lamps shine: rooms stay clear.
    /// Where lamplight fades, the air glows in it, because yellow light alone would turn a lawn acid green. Moonlight keeps dark hair and
    /// clothes from turning black.
    /// </summary>
    public const string Atmosphere = """
        uniform sampler2D lights;
        uniform vec4 night, lamp, veil, flash;
        in vec2 at;
        out vec4 added;
        out vec4 factor;
        void main()
        {
            float unlit = texture(lights, at).r;
            float glow = 2.9 * pow(unlit, 0.6) * (1.0 - unlit) * night.a;
            vec3 tint = mix(vec3(1.0), mix(lamp.rgb, night.rgb, unlit), night.a) * (1.0 - vec3(0.2, 0.29, 0.22) * glow);
            float haze = veil.a * mix(0.4, 1.0, unlit);
            vec3 stays = tint * (1.0 - haze);
            vec3 moon = vec3(0.027, 0.04, 0.12) * (1.0 - night.r) * unlit * night.a;
            vec3 air = tint * veil.rgb * haze + lamp.rgb * vec3(0.2, 0.13, 0.1) * glow + moon;
            added = vec4(mix(air, flash.rgb, flash.a), 0.0);
            factor = vec4(stays * (1.0 - flash.a), 1.0);
        }
        """;
}
