using Engine;
using Engine.Drawing;

namespace Utilities;

/// <summary>Switches the keyword for split alpha textures off when it is destroyed.</summary>
public sealed class ShaderKeywords : Component
{
    protected override void OnRemoved() => Material.Keywords.Remove("ETC_SPLIT_ALPHA");
}
