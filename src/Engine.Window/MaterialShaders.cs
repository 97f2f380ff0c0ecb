using Engine.Drawing;

namespace Engine.Window;

/// <summary>The body of a fragment shader, and its material's inputs. Each is a vec4; a float fills all four.</summary>
internal sealed record MaterialShader(string[] Inputs, string Body)
{
    // Sprites share their texture page, so "own" counts from 0 to 1 across the sprite, and "look" never leaves it.
    private const string Head = """
        uniform sampler2DArray pages;
        uniform vec4 region;
        in vec3 at;
        in vec2 uv1, uv2, uv3;
        flat in vec4 tone;
        out vec4 colour;
        vec4 look(vec2 p) { return p == clamp(p, 0.0, 1.0) ? textureLod(pages, vec3(region.xy + p * region.zw, at.z), 0.0) : vec4(0.0); }
        vec2 tiled(vec2 p, vec4 offsetAndScale) { return p * mix(offsetAndScale.zw, vec2(1.0), equal(offsetAndScale.zw, vec2(0.0)))
            + offsetAndScale.xy; }

        """;

    public string Source => Head + string.Concat(Inputs.Select(input => $"uniform vec4 {input};\n"))
        + $"void main()\n{{\nvec2 own = (at.xy - region.xy) / region.zw;\n{Body}\n}}";
}

/// <summary>The shaders that a <see cref="Material"/> can name.</summary>
internal static class MaterialShaders
{
    public const string Quads = """
        uniform vec4 view;
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 light;
        layout(location = 3) in uvec4 data;
        layout(location = 4) in vec2 spare1;
        layout(location = 5) in vec2 spare2;
        layout(location = 6) in vec2 spare3;
        out vec3 at;
        out vec2 uv1, uv2, uv3;
        flat out vec4 tone;
        void main()
        {
            at = vec3(uv, float(data.w));
            uv1 = spare1;
            uv2 = spare2;
            uv3 = spare3;
            tone = vec4(light.rgb * light.a, light.a);
            gl_Position = vec4(position * view.xy + view.zw, 0.0, 1.0);
        }
        """;

    public static readonly Dictionary<string, MaterialShader> All = new()
    {
        [Material.SpriteEffects] = new(["_Grayscale", "_Lightness"], """
            vec4 c = texture(pages, at);
            vec3 s = c.rgb / max(c.a, 0.004);
            s = clamp(mix(s, vec3(dot(s, vec3(0.299, 0.587, 0.114))), _Grayscale.x) + _Lightness.x, 0.0, 1.0);
            colour = vec4(s * c.a, c.a) * tone;
            """),

        // "_Alpha" is how much is taken away. A second, scrolling copy of the sprite shimmers over the first.
        [Material.WaveAdd] = new(
            ["_MainTex_ST", "_TileAnim", "_Alpha", "_OffsetX", "_OffsetY", "_DistanceX", "_DistanceY", "_WaveTimeX", "_WaveTimeY",
                "_TOffsetX", "_TOffsetY"], """
            vec2 wave = vec2(sin(own.y * _OffsetX.x + _WaveTimeX.x) * _DistanceX.x, cos(own.x * _OffsetY.x + _WaveTimeY.x) * _DistanceY.x);
            vec4 c = look(tiled(own, _MainTex_ST) + wave);
            float shimmer = look(fract(tiled(own, _TileAnim) + vec2(_TOffsetX.x, _TOffsetY.x))).g;
            colour = vec4(c.rgb * tone.rgb * (0.75 + 0.25 * shimmer) * (1.0 - _Alpha.x), 0.0);
            """),

        [Material.Additive] = new(["_MainTex_ST", "_OffsetX", "_OffsetY"], """
            colour = vec4(look(fract(tiled(own, _MainTex_ST) + vec2(_OffsetX.x, _OffsetY.x))).rgb * tone.rgb, 0.0);
            """),

        // Fades in along the second spare coordinate.
        [Material.Fade] = new([], "colour = texture(pages, at) * tone * uv2.x;"),

        // The size is in pixels of the sprite.
        [Material.Blur] = new(["_blurSizeXY"], """
            vec2 stride = _blurSizeXY.x / 3.0 / (region.zw * vec2(textureSize(pages, 0).xy));
            vec4 sum = vec4(0.0);
            for (int x = -3; x <= 3; x++)
                for (int y = -3; y <= 3; y++)
                    sum += look(own + stride * vec2(x, y)) * float((4 - abs(x)) * (4 - abs(y)));
            colour = sum / 256.0 * tone;
            """),

        [Material.Sky] = new(
            ["_NightAmount", "_RainAmount", "_SunAmount", "_SetAmount", "_VolcanoAmount", "_HorizontalOffset", "_HorizontalSkew",
                "_WaveCount", "_WaveIntensity", "_WaveOffset"], """
            float low = own.y + _HorizontalOffset.x + _HorizontalSkew.x * (own.x - 0.5)
                + _WaveIntensity.x * sin((own.x * _WaveCount.x + _WaveOffset.x) * 6.2832);
            low = clamp(low, 0.0, 1.0);
            vec3 sky = _NightAmount.x * mix(vec3(0.07, 0.07, 0.20), vec3(0.20, 0.19, 0.40), low)
                + _SunAmount.x * mix(vec3(0.42, 0.70, 0.92), vec3(0.80, 0.92, 0.97), low)
                + _SetAmount.x * mix(vec3(0.48, 0.33, 0.56), vec3(0.99, 0.66, 0.42), low)
                + _RainAmount.x * mix(vec3(0.42, 0.46, 0.53), vec3(0.66, 0.70, 0.74), low)
                + _VolcanoAmount.x * mix(vec3(0.16, 0.10, 0.11), vec3(0.78, 0.26, 0.13), low);
            colour = vec4(sky, 1.0) * texture(pages, at).a * tone;
            """),

        // Shows nothing, but marks the sprite's shape with "_Ref".
        [Material.StencilMask] = new([], "if (texture(pages, at).a < 0.5) discard; colour = vec4(0.0);"),

        // Shows only where an earlier mask has left the same "_Ref".
        [Material.Stencilled] = new([], "colour = texture(pages, at) * tone;"),
    };
}
