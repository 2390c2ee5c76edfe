#include "platform/gpu/Batch.h"

#include "platform/gpu/Pipeline.h"

namespace gpu {

namespace {

using Pipeline = Context::Pipeline;

// The tint as the GPU wants it: red first, multiplied by alpha.
std::uint32_t colourOf(const Paint& paint) {
    const auto part = [&](int shift) {
        return static_cast<std::uint32_t>(std::lround((paint.tint >> shift & 255) * paint.alpha));
    };
    return static_cast<std::uint32_t>(std::lround(255 * paint.alpha)) << 24 | part(0) << 16 | part(8) << 8 | part(16);
}

}  // namespace

void Batch::begin(int width, int height, Argb background) {
    width_ = width, height_ = height, drawCalls_ = 0;
    clip_.reset();
    vertices_.clear(), bound_.clear(), pages_.clear();  // an exception may have ended the last frame early
    GLint frame = 0;
    glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &frame);
    isWindow_ = frame == 0;
    vertices_.reserve(4 * Pipeline::MOST_QUADS);
    const auto part = [&](int shift) { return static_cast<float>(background >> shift & 255) / 255; };
    glDisable(GL_SCISSOR_TEST);
    glClearColor(part(16) * part(24), part(8) * part(24), part(0) * part(24), part(24));
    glClear(GL_COLOR_BUFFER_BIT);
}

void Batch::setClip(const std::optional<Rectangle>& clip) {
    if (clip == clip_) return;
    flush();
    clip_ = clip;
}

std::size_t Batch::unitOf(const Texture& texture, bool smooth) {
    const Bound wanted{texture.page().handle(), smooth};
    const auto found = std::ranges::find(bound_, wanted);
    if (found != bound_.end()) return static_cast<std::size_t>(found - bound_.begin());
    if (bound_.size() == Pipeline::UNITS) flush();
    bound_.push_back(wanted);
    pages_.push_back(base::self(&texture.page()));
    return bound_.size() - 1;
}

void Batch::add(const Texture& texture, const Corners& corners, const Paint& paint) {
    if (!(paint.alpha > 0)) return;
    if (vertices_.size() == 4 * Pipeline::MOST_QUADS) flush();
    const auto unit = static_cast<float>(unitOf(texture, paint.smooth));
    const std::uint32_t colour = colourOf(paint);
    const Rectangle& part = texture.coordinates();
    for (const Corner& corner : corners) {
        const double depth = corner.depth;
        vertices_.push_back({static_cast<float>(corner.position.x), static_cast<float>(corner.position.y),
                             static_cast<float>((part.x + corner.coordinates.x * part.width) * depth),
                             static_cast<float>((part.y + corner.coordinates.y * part.height) * depth),
                             static_cast<float>(depth), colour, unit});
    }
}

void Batch::end() {
    flush();
    pages_.clear();
}

void Batch::applyClip() const {
    if (!clip_) return glDisable(GL_SCISSOR_TEST);
    const Rectangle seen = clip_->intersected({0, 0, static_cast<double>(width_), static_cast<double>(height_)});
    const auto whole = [](double place) { return static_cast<GLint>(std::lround(place)); };
    const GLint left = whole(seen.x), top = whole(seen.y), right = whole(seen.right()), bottom = whole(seen.bottom());
    glEnable(GL_SCISSOR_TEST);
    glScissor(left, isWindow_ ? height_ - bottom : top, right - left, bottom - top);
}

void Batch::flush() {
    if (vertices_.empty()) return;
    const Pipeline& pipeline = *Context::current()->pipeline();
    const float up = isWindow_ ? -1 : 1;  // the rows of a window count from below
    glViewport(0, 0, width_, height_);    // a capture may have come in between
    glUseProgram(pipeline.program);
    glUniform4f(pipeline.toClipSpace, 2 / static_cast<float>(width_), 2 * up / static_cast<float>(height_), -1, -up);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    applyClip();
    for (std::size_t unit = 0; unit < bound_.size(); ++unit) {
        glActiveTexture(GL_TEXTURE0 + static_cast<GLenum>(unit));
        glBindTexture(GL_TEXTURE_2D, bound_[unit].handle);
        glBindSampler(static_cast<GLuint>(unit), pipeline.samplers[bound_[unit].smooth]);
    }
    glBindVertexArray(pipeline.vertexArray);
    glBindBuffer(GL_ARRAY_BUFFER, pipeline.vertices);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(vertices_.size() * sizeof(Vertex)), vertices_.data(),
                 GL_STREAM_DRAW);
    struct Attribute {
        GLint size;
        GLenum type;
        std::size_t offset;
    };
    const Attribute attributes[] = {{2, GL_FLOAT, offsetof(Vertex, x)},
                                    {3, GL_FLOAT, offsetof(Vertex, u)},
                                    {4, GL_UNSIGNED_BYTE, offsetof(Vertex, colour)},
                                    {1, GL_FLOAT, offsetof(Vertex, unit)}};
    for (GLuint i = 0; i < std::size(attributes); ++i) {
        const auto& [size, type, offset] = attributes[i];
        glEnableVertexAttribArray(i);
        glVertexAttribPointer(i, size, type, type == GL_UNSIGNED_BYTE, sizeof(Vertex),
                              reinterpret_cast<const void*>(offset));
    }
    glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(vertices_.size() / 4 * 6), GL_UNSIGNED_SHORT, nullptr);
    ++drawCalls_;
    vertices_.clear();
    bound_.clear();
}

}  // namespace gpu
