using Engine;
using Kov.Core.Utils;

namespace Kov.Core.Ui;

/// <summary>The templates of views by the names of their types.</summary>
public sealed class ViewPrefabMap(params IEnumerable<AssetMapItem> items) : AssetMap<SceneTemplate>(items);

/// <summary>The pictures that views name.</summary>
public sealed class ViewSpriteMap(params IEnumerable<AssetMapItem> items) : AssetMap<PictureFile>(items);
