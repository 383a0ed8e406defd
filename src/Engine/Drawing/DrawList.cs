/*
 * Flattens the tree of scene objects into groups of items, one for the root and one for each layer
 * met, every item with its final matrix, opacity and clip. Update rebuilds them through Build and
 * Group.Visit when the stage's version has changed. Painting walks the groups forwards and hits
 * walk them backwards, and both take their rectangles from RectOf, so that they agree. Masks are
 * kept apart in a list of clips, linked by index from the inner to the outer one. Only the first
 * `used` groups count; the others are kept for later builds. PaintAlone goes round Update and
 * builds a list of its own.
 */
using System.Runtime.InteropServices;
using Base;
using SkiaSharp;

namespace Engine;

/// <summary>
/// What is on the screen, from back to front, with final places. Painting and hitting read the same list, so a
/// pointer always meets what the player sees.
/// </summary>
internal sealed class DrawList(Stage stage)
{
    private readonly List<Group> groups = [];
    /// <summary>
    /// Items and clips point into this list by index, -1 meaning none. An index holds only until
    /// the next Build, which clears the list.
    /// </summary>
    private readonly List<Clip> clips = [];
    private readonly Changes changes = new();
    private int builtFor = -1;
    private int used;

    /// <summary>
    /// Build works the View into clips and opacities, so a new View reaches those only with the
    /// next build; painting and hitting read it afresh.
    /// </summary>
    public Surroundings Surroundings { get; } = new();

    /// <summary>All objects that take a hit at a point of the canvas (painter's coordinates), the topmost first.</summary>
    public IEnumerable<SceneObject> Hits(SKPoint point)
    {
        // As this is an iterator, Update runs when the caller asks for the first object, not at
        // the call. Between two results the live groups are read on.
        Update();
        for (var g = used - 1; g >= 0; g--)
        {
            var group = groups[g];
            // A group without input starts at -1, so its loop ends at once and the pointer reaches
            // the groups behind it.
            for (var i = group.TakesInput ? group.Items.Count - 1 : -1; i >= 0; i--)
            {
                if (Covers(group.Items[i], point))
                {
                    yield return group.Items[i].Object;
                }
            }
        }
    }

    /// <summary>Whether something before the object takes the hits on its middle.</summary>
    public bool IsCovered(SceneObject scene)
    {
        Update();
        var middle = scene.Box.CanvasMiddle;
        // Runs from the front until it meets the object itself or something within it; only what
        // came before that can cover it. The middle's y is turned round because Covers wants
        // painter's coordinates, where y points down.
        return groups.Take(used)
            .Where(group => group.TakesInput)
            .SelectMany(group => group.Items)
            .Reverse()
            .TakeWhile(item => !item.Object.IsWithin(scene))
            .Any(item => Covers(item, new SKPoint(middle.X, -middle.Y)));
    }

    /// <summary>Working components of visible objects, the frontmost first.</summary>
    public IEnumerable<T> FrontToBack<T>() where T : class
    {
        Update();
        // Reaches only objects that have an item, which Visit gives to those with a Drawable or an
        // ITakesEscape. Opacity isn't asked, so components of a fully faded object are found too.
        return groups.Take(used)
            .SelectMany(group => group.Items)
            .SelectMany(item => item.Object.Components)
            .Where(component => component.IsOn)
            .OfType<T>()
            .Reverse();
    }

    public void Paint(SKCanvas canvas)
    {
        Update();
        PaintAll(canvas, FirstSeen());
    }

    /// <summary>The next picture is painted whole: the last one is gone, or something lies over it.</summary>
    public void ForgetPicture() => changes.Forget();

    /// <summary>Limits painting to the places where something has changed since the last call.</summary>
    public void ClipToChanges(SKCanvas canvas)
    {
        Update();
        changes.Begin();
        for (var g = 0; g < used; g++)
        {
            foreach (ref readonly var item in CollectionsMarshal.AsSpan(groups[g].Items))
            {
                // An item's place costs a walk through its components and clips, so it is worked
                // out only where Stays says no.
                if (!changes.Stays(item.Object, item.ChangedAt))
                {
                    changes.Put(item.Object, PlaceOf(item));
                }
            }
        }

        changes.End(canvas, stage);
    }

    /// <summary>Paints one object with its children, as if it stood alone, its pivot at the origin.</summary>
    public static void PaintAlone(SKCanvas canvas, SceneObject scene)
    {
        // The pivot's place within the parent is taken off again: with a pivot at (40, 25)
        // everything moves by (-40, -25). PaintAll is called directly, since Update would replace
        // the list with the whole stage.
        var place = scene.Box.LocalMatrix().MapPoint(0, 0);
        var list = new DrawList(scene.Stage!);
        list.Build(scene, SKMatrix.CreateTranslation(-place.X, -place.Y));
        list.PaintAll(canvas, default);
    }

    /// <summary>The part of the canvas that an object can colour, without its children.</summary>
    private SKRect PlaceOf(in Item item)
    {
        var place = SKRect.Empty;
        if (item.Opacity <= 0)
        {
            return place;
        }

        var components = item.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Drawable { Enabled: true, HasFailed: false, Paints: true } drawable)
            {
                var rect = RectOf(drawable, item);
                var reach = Surroundings.IsGround(drawable, rect, item.Matrix)
                    ? Surroundings.View
                    : item.Matrix.MapRect(drawable.Reach(rect));
                // SKRect.Union takes the outermost edges without regard to emptiness, so an empty
                // rectangle would stretch the place to the origin.
                place = place.IsEmpty ? reach : reach.IsEmpty ? place : SKRect.Union(place, reach);
            }
        }

        place = SKRect.Intersect(place, Surroundings.View);
        // Each mask counts with the bounds of its mapped rectangle, without its round corners. The
        // place may thus come out larger than what is seen, but not smaller.
        for (var clip = item.Clip; clip >= 0 && !place.IsEmpty; clip = clips[clip].Outer)
        {
            place = SKRect.Intersect(place, clips[clip].Matrix.MapRect(clips[clip].Rect));
        }

        return place;
    }

    private void PaintAll(SKCanvas canvas, (int Group, int Item) first)
    {
        // The matrix that the canvas came with is joined before every item's own, as SetMatrix
        // replaces the whole matrix. `save` is the count before Save, so going back to it removes
        // every clip set since.
        var ground = canvas.TotalMatrix;
        var save = canvas.Save();
        for (var g = first.Group; g < used; g++)
        {
            // The first item's index holds only in its own group; later groups are painted from
            // their beginning.
            Paint(canvas, ground, save, CollectionsMarshal.AsSpan(groups[g].Items)[(g == first.Group ? first.Item : 0)..]);
        }

        canvas.RestoreToCount(save);
    }

    /// <summary>The frontmost thing that hides the whole canvas, such as a page's ground: what lies behind needn't be painted.</summary>
    private (int Group, int Item) FirstSeen()
    {
        // Searches from the front, so the first hit leaves the most unpainted. Without one the
        // default (0, 0) paints everything.
        for (var g = used - 1; g >= 0; g--)
        {
            var items = CollectionsMarshal.AsSpan(groups[g].Items);
            for (var i = items.Length - 1; i >= 0; i--)
            {
                if (HidesAll(items[i]))
                {
                    return (g, i);
                }
            }
        }

        return default;
    }

    private bool HidesAll(in Item item)
    {
        // Anything seen through, not reaching every edge or not solid lets something behind show,
        // which must then be painted.
        if (item.Opacity < 1 || !Spans(item.Matrix, item.Object.Box.Rect) || !IsSolid(item))
        {
            return false;
        }

        for (var clip = item.Clip; clip >= 0; clip = clips[clip].Outer)
        {
            // A mask with round corners leaves gaps there, however large it is.
            if (clips[clip].Radius > 0 || !Spans(clips[clip].Matrix, clips[clip].Rect))
            {
                return false;
            }
        }

        return true;

        // MapRect gives the upright bounds, which for a turned rectangle are larger than the
        // rectangle itself: a square at 45 degrees leaves the corners of its bounds bare. Hence no
        // skew or perspective is allowed.
        static bool Spans(in SKMatrix matrix, SKRect rect) =>
            rect.Width >= Stage.Width && matrix is { SkewX: 0, SkewY: 0, Persp0: 0, Persp1: 0 } && matrix.MapRect(rect).Contains(Surroundings.Canvas);
    }

    private bool IsSolid(in Item item)
    {
        var components = item.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            // Where the window shows more than the canvas, covering the canvas isn't enough; only
            // a ground goes on over the rest.
            if (components[i] is Drawable { Enabled: true, HasFailed: false, IsSolid: true } drawable
                && (Surroundings.IsEmpty || Surroundings.IsGround(drawable, item.Object.Box.Rect, item.Matrix)))
            {
                return true;
            }
        }

        return false;
    }

    private void Paint(SKCanvas canvas, in SKMatrix ground, int save, ReadOnlySpan<Item> items)
    {
        var clip = -1;
        var depth = canvas.SaveCount;
        foreach (var item in items)
        {
            if (item.Opacity <= 0)
            {
                continue;
            }

            // Neighbours with the same mask share one clip on the canvas. For another mask the
            // canvas goes back to the state without clips and saves anew, since a clip can only be
            // narrowed, not widened.
            if (item.Clip != clip)
            {
                clip = item.Clip;
                canvas.RestoreToCount(save);
                canvas.Save();
                Cut(canvas, ground, clip);
                depth = canvas.SaveCount;
            }

            // Must come before QuickReject, which measures the rectangle with the canvas's current
            // matrix, and after Cut, which leaves a mask's matrix behind.
            canvas.SetMatrix(Matrices.Join(ground, item.Matrix));
            var components = item.Object.Components;
            for (var i = 0; i < components.Count; i++)
            {
                // A ground is painted beyond its rectangle, so QuickReject has no say about it.
                if (components[i] is Drawable { Enabled: true, HasFailed: false, Paints: true } drawable
                    && RectOf(drawable, item) is var rect
                    && (Surroundings.IsGround(drawable, rect, item.Matrix) || !canvas.QuickReject(drawable.Reach(rect))))
                {
                    try
                    {
                        Paint(canvas, ground, item, drawable, rect);
                    }
                    catch (Exception error)
                    {
                        // Said once: it would fail at every picture.
                        drawable.HasFailed = true;
                        item.Object.Redraw();
                        // Drops the saves that the failed drawing left open but keeps the mask's
                        // clip, so the next items are still cut rightly.
                        canvas.RestoreToCount(depth);
                        Log.Exception($"[{drawable.GetType().Name}] drawing '{item.Object.Name}'", error);
                    }
                }
            }
        }

        // The next group begins with clip -1 and takes the canvas to be without clips.
        if (clip != -1)
        {
            canvas.RestoreToCount(save);
            canvas.Save();
        }
    }

    private void Paint(SKCanvas canvas, in SKMatrix ground, in Item item, Drawable drawable, SKRect rect)
    {
        if (Surroundings.IsGround(drawable, rect, item.Matrix))
        {
            Surroundings.DrawGround(canvas, ground, item.Matrix, drawable, rect, item.Opacity);
            // Puts the item's own matrix back for further drawables of the same object.
            canvas.SetMatrix(Matrices.Join(ground, item.Matrix));
        }
        else if (drawable.IsFree)
        {
            Surroundings.DrawFree(canvas, drawable, rect, item.Opacity);
        }
        else if (Fades(item, drawable, rect) && Surroundings.Shows(rect, item.Matrix))
        {
            Surroundings.DrawFading(canvas, ground, item.Matrix, drawable, rect, item.Opacity);
        }
        else
        {
            drawable.Draw(canvas, rect, item.Opacity);
        }
    }

    private SKRect RectOf(Drawable drawable, in Item item)
    {
        var rect = item.Object.Box.Rect;
        // Panels alone are lengthened. One that really grew no longer equals its box, and so Fades
        // says no to it.
        return drawable is Panel && !Surroundings.IsGround(drawable, rect, item.Matrix)
            ? AboveAndBelow.Lengthened(rect, item.Matrix, Surroundings.View)
            : rect;
    }

    private void Cut(SKCanvas canvas, in SKMatrix ground, int clip)
    {
        if (clip < 0)
        {
            return;
        }

        // Goes to the outermost mask first; each clip then narrows the one before, under its own
        // matrix.
        Cut(canvas, ground, clips[clip].Outer);
        canvas.SetMatrix(Matrices.Join(ground, clips[clip].Matrix));
        if (clips[clip].Radius > 0)
        {
            using var shape = new SKRoundRect(clips[clip].Rect, clips[clip].Radius);
            canvas.ClipRoundRect(shape, antialias: true);
        }
        else
        {
            canvas.ClipRect(clips[clip].Rect, antialias: true);
        }
    }

    private bool Covers(in Item item, SKPoint point)
    {
        if (item.Opacity <= 0 || !TakesHits(item, point))
        {
            return false;
        }

        for (var clip = item.Clip; clip >= 0; clip = clips[clip].Outer)
        {
            // The point is taken back into the mask's own coordinates. A matrix without an
            // inverse, as with a scale of 0, shows nothing and so takes no hit.
            if (!clips[clip].Matrix.TryInvert(out var inverse) || !clips[clip].Rect.Contains(inverse.MapPoint(point)))
            {
                return false;
            }
        }

        return true;
    }

    private bool TakesHits(in Item item, SKPoint point)
    {
        var components = item.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            // Paints isn't asked, so that a HitArea is hit as well. A ground takes every point;
            // what fades takes only points where it is still seen.
            if (components[i] is Drawable { Enabled: true, TakesHits: true } drawable
                && item.Matrix.TryInvert(out var inverse)
                && RectOf(drawable, item) is var rect
                && (Surroundings.IsGround(drawable, rect, item.Matrix)
                    || (drawable.Covers(rect, inverse.MapPoint(point)) && (!Fades(item, drawable, rect) || Surroundings.IsSeen(point)))))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Whether of a thing only what lies on the canvas is seen, and a little beside it.</summary>
    private static bool Fades(in Item item, Drawable drawable, SKRect rect) =>
        !drawable.IsFree && !item.IsFree && rect == item.Object.Box.Rect;

    private void Update()
    {
        if (builtFor == stage.Version)
        {
            return;
        }

        builtFor = stage.Version;
        Build(stage.Root, SKMatrix.Identity);
    }

    private void Build(SceneObject root, in SKMatrix outer)
    {
        used = 0;
        clips.Clear();
        Begin(null).Visit(root, outer, 1, -1, 0, 0);
        // Sorts only the groups in use, after Visit has finished, because Begin hands groups out
        // by their position.
        groups.Sort(0, used, Group.ByLevel);
        for (var i = 0; i < used; i++)
        {
            groups[i].SortByDepth();
        }
    }

    private Group Begin(Layer? layer)
    {
        if (used == groups.Count)
        {
            groups.Add(new Group(this));
        }

        var group = groups[used];
        group.Begin(layer, used++);
        return group;
    }

    /// <summary>
    /// Depth adds up from the root and ChangedAt is the latest among the object and its ancestors,
    /// so a moved parent marks its children as changed too.
    /// </summary>
    private readonly record struct Item(SceneObject Object, SKMatrix Matrix, float Opacity, int Clip, float Depth, int Order, bool IsFree, int ChangedAt);

    private readonly record struct Clip(SKMatrix Matrix, SKRect Rect, float Radius, int Outer);

    /// <summary>The objects of one layer.</summary>
    private sealed class Group(DrawList list)
    {
        private int level;
        private int order;
        private bool byDepth;

        /// <summary>
        /// List.Sort doesn't keep equals in order, so the order of visiting decides: levels 0, 5, 0
        /// become first, third, second.
        /// </summary>
        public static IComparer<Group> ByLevel { get; } = Comparer<Group>.Create((a, b) =>
            a.level != b.level ? a.level.CompareTo(b.level) : a.order.CompareTo(b.order));

        public List<Item> Items { get; } = [];

        public bool TakesInput { get; private set; }

        public bool SpansWindow { get; private set; }

        public void Begin(Layer? layer, int newOrder)
        {
            (level, order, byDepth) = (layer?.Level ?? 0, newOrder, layer?.ByDepth ?? false);
            (TakesInput, SpansWindow) = (layer?.TakesInput ?? true, layer?.SpansWindow ?? false);
            Items.Clear();
        }

        public void Visit(SceneObject scene, in SKMatrix outer, float opacity, int clip, float depth, int changedAt)
        {
            if (!scene.Active)
            {
                return;
            }

            opacity *= scene.Opacity;
            depth += scene.Box.Depth;
            changedAt = Math.Max(changedAt, scene.ChangedAt);
            var matrix = Matrices.Join(outer, scene.Box.LocalMatrix());
            var group = this;
            var (seen, rains) = (false, false);
            var components = scene.Components;
            for (var i = 0; i < components.Count; i++)
            {
                switch (components[i])
                {
                    case Layer { Enabled: true } layer:
                        group = list.Begin(layer);
                        break;
                    // Several masks on one object form a chain, as each takes the clip so far as
                    // its outer one. The clip goes on to the children even if they begin a layer.
                    case Mask { Enabled: true } mask:
                        var cut = mask.Radius > 0 ? scene.Box.Rect : Surroundings.Widened(scene.Box.Rect);
                        list.clips.Add(new Clip(matrix, AboveAndBelow.Lengthened(cut, matrix, list.Surroundings.View), mask.Radius, clip));
                        clip = list.clips.Count - 1;
                        break;
                    // A disabled drawable counts as well; Enabled is asked at painting and
                    // hitting.
                    case Drawable or ITakesEscape:
                        seen = true;
                        rains |= components[i] is Particles;
                        break;
                }
            }

            if (seen)
            {
                var mayWait = AboveAndBelow.IsSeen(list.Surroundings.View) && clip < 0 && !group.SpansWindow && !rains;
                // Only this item takes the presence. Children get the plain opacity and their own
                // presence, else it would be multiplied at each generation.
                var shown = mayWait ? opacity * AboveAndBelow.Presence(matrix.MapRect(scene.Box.Rect)) : opacity;
                group.Items.Add(new Item(scene, matrix, shown, clip, depth, group.Items.Count, group.SpansWindow, changedAt));
            }

            var children = scene.Children;
            for (var i = 0; i < children.Count; i++)
            {
                // Children follow their parent's item and so lie above it, unless a layer or depth
                // says otherwise.
                group.Visit(children[i], matrix, opacity, clip, depth, changedAt);
            }
        }

        /// <summary>Farther things first; equal depths keep their order.</summary>
        public void SortByDepth()
        {
            if (byDepth)
            {
                Items.Sort(static (a, b) => a.Depth != b.Depth ? b.Depth.CompareTo(a.Depth) : a.Order.CompareTo(b.Order));
            }
        }
    }
}
