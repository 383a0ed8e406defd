/*
 * Opens SDL's file dialog and returns the choice as a promise. SDL calls Answer, which completes a
 * task; the coroutine Deliver watches that task and settles the promise. The Question that links
 * them travels through native code as a handle, and Answer releases both the handle and the
 * filter's memory.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Base;
using Kov.Core.Utils;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The file dialog of this machine, in front of the game's window.</summary>
internal sealed unsafe class SystemPicturePicker(SDL_Window* window) : PicturePicker
{
    public override Promise<string?> Choose()
    {
        var choice = new TaskCompletionSource<string?>();
        var question = new Question(choice, Filter());
        // The handle keeps the question from being collected while only SDL knows of it. The 1
        // counts the filters, and false allows a single file.
        SDL_ShowOpenFileDialog(
            &Answer, GCHandle.ToIntPtr(GCHandle.Alloc(question)), window, (SDL_DialogFileFilter*)question.Filter, 1, (byte*)null, false);

        // The answer may come on any thread; the game hears of it on its own.
        var promise = new Promise<string?>("PicturePicker");
        CoroutineRunner.Run(Deliver(choice.Task, promise));
        return promise;
    }

    /// <summary>It must last as long as the dialog.</summary>
    private static nint Filter()
    {
        // Choose returns while the dialog is still open, so a filter on the stack would be gone
        // too early.
        var filter = (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)sizeof(SDL_DialogFileFilter));
        filter->name = (byte*)Marshal.StringToCoTaskMemUTF8("PNG, JPEG");
        filter->pattern = (byte*)Marshal.StringToCoTaskMemUTF8("png;jpg;jpeg");
        return (nint)filter;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Answer(nint asked, byte** files, int filter)
    {
        var handle = GCHandle.FromIntPtr(asked);
        var question = (Question)handle.Target!;
        handle.Free();
        question.Forget();
        if (files == null)
        {
            // SDL keeps its error text per thread, so it is read here and not in Deliver.
            question.Choice.SetException(new InvalidOperationException(SDL_GetError()));
        }
        else
        {
            // Some dialogs tell of Cancel with an empty name, others with none.
            question.Choice.SetResult(Marshal.PtrToStringUTF8((nint)files[0]) is { Length: > 0 } path ? path : null);
        }
    }

    private static IEnumerable<Wait?> Deliver(Task<string?> choice, Promise<string?> promise)
    {
        yield return Wait.Until(() => choice.IsCompleted);
        // A task wraps its error in an AggregateException; the promise gets the inner one.
        if (choice.Exception is { } error)
        {
            promise.Reject(error.InnerException!);
        }
        else
        {
            promise.Resolve(choice.Result);
        }
    }

    private sealed record Question(TaskCompletionSource<string?> Choice, nint Filter)
    {
        /// <summary>
        /// The texts go first, since their addresses are stored in the struct. Each block is freed
        /// by the counterpart of what allocated it.
        /// </summary>
        public void Forget()
        {
            var filter = (SDL_DialogFileFilter*)Filter;
            Marshal.FreeCoTaskMem((nint)filter->name);
            Marshal.FreeCoTaskMem((nint)filter->pattern);
            NativeMemory.Free(filter);
        }
    }
}
