using System.Runtime.InteropServices;
using Base;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>What a window's pictures are painted with.</summary>
internal abstract unsafe class Painting : IDisposable
{
    /// <summary>Set to "opengl" to draw with it also where no graphics card stands behind it.</summary>
    private const string Choice = "QUINTLE_PAINTING";

    private const uint Renderer = 0x1F01;
    private const uint Version = 0x1F02;

    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Software", "GDI Generic"];

    /// <summary>Called before the window is made.</summary>
    public static void AskForOpenGl()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        if (OperatingSystem.IsMacOS())
        {
            // A Mac that isn't asked gives the OpenGL of 2006.
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        }
    }

    /// <summary>OpenGL where the machine has a graphics card, else the processor.</summary>
    public static Painting For(SDL_Window* window, SDL_GLContextState* context)
    {
        if (context != null && (IsOld(Ask(Version)) || (IsSoftware(Ask(Renderer)) && Environment.GetEnvironmentVariable(Choice) != "opengl")))
        {
            // Skia's own drawing takes a sixth of the time, and 200 MB less. Only these two need a card's help to show it.
            SDL_GL_DestroyContext(context);
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, SDL_GetCurrentVideoDriver() is "wayland" or "cocoa" ? "1" : "0");
        }
        else if (context != null)
        {
            // On Linux, Skia by itself finds OpenGL only under X11, not under Wayland.
            var gl = GRGlInterface.Create() ?? GRGlInterface.Create(Find);
            if (gl != null && GRContext.CreateGl(gl) is { } card)
            {
                return new OpenGlPainting(window, context, card);
            }
        }

        Log.Info("[Window] No graphics card here: drawing on the processor.");
        return new ProcessorPainting(window);
    }

    /// <summary>Before version 3, many of Skia's shapes don't appear.</summary>
    internal static bool IsOld(string version) => version.FirstOrDefault(char.IsDigit) is '1' or '2';

    private static bool IsSoftware(string renderer) => SoftwareRenderers.Any(renderer.Contains);

    private static string Ask(uint name)
    {
        var ask = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString");
        return ask == null ? "" : Marshal.PtrToStringUTF8(ask(name)) ?? "";
    }

    /// <summary>X11 answers with something for every name, which Skia takes for the functions of EGL.</summary>
    private static nint Find(string name) => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name);

    public abstract string Name { get; }

    /// <summary>Whether the surface that was begun still holds the last picture.</summary>
    public virtual bool HoldsLast => false;

    /// <summary>A surface of the window's size to paint the next picture on.</summary>
    public abstract SKSurface Begin(int width, int height);

    /// <param name="part">Nothing else has changed.</param>
    public abstract void Show(SKRectI part);

    public abstract void Dispose();
}

internal sealed unsafe class OpenGlPainting(SDL_Window* window, SDL_GLContextState* context, GRContext card) : Painting
{
    private const uint Rgba8 = 0x8058;

    // Skia would keep 256 MB of textures, most of them of screens long gone.
    private const long LeastTextureBytes = 32 << 20;
    private const long ScreensOfTextures = 9;

    private SKSurface? surface;
    private GRBackendRenderTarget? target;

    public override string Name => "OpenGL";

    public override SKSurface Begin(int width, int height)
    {
        SDL_GL_MakeCurrent(window, context);
        if (surface == null || target!.Width != width || target.Height != height)
        {
            surface?.Dispose();
            target?.Dispose();
            target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
            surface = SKSurface.Create(card, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
            card.SetResourceCacheLimit(Math.Max(LeastTextureBytes, ScreensOfTextures * width * height * 4));
        }

        return surface;
    }

    public override void Show(SKRectI part)
    {
        card.Flush();
        SDL_GL_SwapWindow(window);
    }

    public override void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        card.Dispose();
        SDL_GL_DestroyContext(context);
    }
}

internal sealed unsafe class ProcessorPainting(SDL_Window* window) : Painting
{
    private SKSurface? surface;
    private SKImageInfo size;
    private nint pixels;
    private bool holdsLast;

    public override string Name => "the processor";

    public override bool HoldsLast => holdsLast;

    public override SKSurface Begin(int width, int height)
    {
        // After a resize the pixels are new ones, which may lie where the old ones did.
        var target = SDL_GetWindowSurface(window);
        var info = new SKImageInfo(target->w, target->h, SKColorType.Bgra8888, SKAlphaType.Opaque);
        holdsLast = surface != null && info == size && target->pixels == pixels;
        if (!holdsLast)
        {
            surface?.Dispose();
            (size, pixels) = (info, target->pixels);
            surface = SKSurface.Create(info, pixels, target->pitch);
        }

        return surface!;
    }

    public override void Show(SKRectI part)
    {
        surface!.Flush();
        var changed = new SDL_Rect { x = part.Left, y = part.Top, w = part.Width, h = part.Height };
        SDL_UpdateWindowSurfaceRects(window, &changed, 1);
    }

    public override void Dispose() => surface?.Dispose();
}
