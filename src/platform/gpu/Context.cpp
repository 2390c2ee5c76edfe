/*
 * Opens the SDL window, its OpenGL ES context and the pipeline that batches share, and offers them
 * through current(). The window is made once; create builds what depends on the OpenGL context and
 * runs again in loseContext. Texture pages watch the life of the pipeline, so replacing it tells
 * them that their handles are void.
 */
#include "platform/gpu/Context.h"

#include <SDL.h>

#include "platform/gpu/Pipeline.h"
#include "platform/gpu/bitmap/Codec.h"

namespace gpu {

namespace {

[[noreturn]] void fail(const char* what) { throw std::runtime_error(std::string(what) + ": " + SDL_GetError()); }

}  // namespace

Context::Context(ContextSettings settings)
    : settings_(std::move(settings)), window_(nullptr, SDL_DestroyWindow), context_(nullptr, SDL_GL_DeleteContext) {
    if (current_) throw std::logic_error("There is a GPU context already.");
    // Must be set before the video system starts, which is when SDL chooses its driver.
    if (settings_.offscreen) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    // The driver stays loaded for the whole process: a new window is fast, and its own memory stays known.
    if (!SDL_WasInit(SDL_INIT_VIDEO) && (SDL_InitSubSystem(SDL_INIT_VIDEO) || SDL_GL_LoadLibrary(nullptr)))
        fail("No video driver");
    driver_ = SDL_GetCurrentVideoDriver();
    // Set before the window is made, because SDL picks the window's pixel format by these
    // attributes.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    const unsigned flags = SDL_WINDOW_OPENGL | SDL_WINDOW_ALLOW_HIGHDPI | SDL_WINDOW_RESIZABLE |
                           (settings_.fullscreen ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
    window_.reset(SDL_CreateWindow(settings_.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                   settings_.width, settings_.height, flags));
    if (!window_) fail("No window");
    // Both must be given; a 0 in either one leaves the window without a minimum.
    if (settings_.leastWidth && settings_.leastHeight)
        SDL_SetWindowMinimumSize(window_.get(), settings_.leastWidth, settings_.leastHeight);
    create();
    // Set last, so a constructor that throws leaves no dangling pointer behind.
    current_ = this;
}

// The members then go in reverse order: pipeline, context, window. The pipeline deletes its OpenGL
// names and needs the context for that.
Context::~Context() {
    if (current_ == this) current_ = nullptr;
}

void Context::create() {
    // SDL also makes the new context current, which the calls below rely on.
    context_.reset(SDL_GL_CreateContext(window_.get()));
    if (!context_) fail("No OpenGL ES 3.0");
    SDL_GL_SetSwapInterval(1);
    pipeline_ = std::make_shared<Pipeline>();
    // Keeps this value if the query fails.
    GLint largest = LARGEST_PICTURE;
    glGetIntegerv(GL_MAX_TEXTURE_SIZE, &largest);
    limitPictures(largest);
}

int Context::width() const {
    int width = 0;
    SDL_GL_GetDrawableSize(window_.get(), &width, nullptr);
    return width;
}

int Context::height() const {
    int height = 0;
    SDL_GL_GetDrawableSize(window_.get(), nullptr, &height);
    return height;
}

void Context::present() {
    SDL_GL_SwapWindow(window_.get());
    glFlush();  // without a screen the swap does nothing, and undrawn frames pile up in the driver
    ++presented_;
}

void Context::loseContext() {
    // A listener to CREATED may drop the last owner; this reference keeps the object alive until
    // emit returns.
    const Ref<Context> kept = base::self(this);
    // Before the context, as the pipeline's destructor still calls OpenGL.
    pipeline_ = nullptr;
    context_ = nullptr;
    create();
    emit(CREATED);
}

}  // namespace gpu
