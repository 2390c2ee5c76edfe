/*
 * Records the quads of a frame in main memory and sends them to OpenGL if the frame differs from
 * the one drawn last. begin empties the record, setClip and add fill it, and end compares, draws
 * and keeps a copy for the next comparison. A call stores just where its textures and vertices
 * start; it ends where the next call starts. frame_.textures and pages_ grow together, so one
 * index serves both.
 */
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
    // Red lands in the lowest byte, which a little-endian machine stores first. A tint of 0xFF8000
    // at alpha 0.5 gives 128 for alpha, 0 for blue, 64 for green and 128 for red: 0x80004080.
    return static_cast<std::uint32_t>(std::lround(255 * paint.alpha)) << 24 | part(0) << 16 | part(8) << 8 | part(16);
}

// Rounds the edges, not the size, so that clips which share an edge leave neither a gap nor an
// overlap. A clip from 0.4 to 10.6 covers the pixels from 0 to 11.
void applyClip(const std::optional<Rectangle>& clip, int width, int height, bool isWindow) {
    if (!clip) return glDisable(GL_SCISSOR_TEST);
    const Rectangle seen = clip->intersected({0, 0, static_cast<double>(width), static_cast<double>(height)});
    const auto whole = [](double place) { return static_cast<GLint>(std::lround(place)); };
    const GLint left = whole(seen.x), top = whole(seen.y), right = whole(seen.right()), bottom = whole(seen.bottom());
    glEnable(GL_SCISSOR_TEST);
    // A window's rows count from below: at height 640, a clip from 100 to 300 starts at row 340.
    // In a capture, row 0 is the top.
    glScissor(left, isWindow ? height - bottom : top, right - left, bottom - top);
}

}  // namespace

// Clearing the vectors keeps their memory for the next frame.
void Batch::begin(int width, int height, Argb background) {
    frame_.width = width, frame_.height = height, frame_.background = background;
    frame_.calls.clear(), frame_.textures.clear(), frame_.vertices.clear();
    pages_.clear();  // an exception may have ended the last frame early
    clip_.reset();
}

void Batch::setClip(const std::optional<Rectangle>& clip) { clip_ = clip; }

// Returns the texture's place within the current call, which is also the unit that draw binds it
// to. The clip is compared here and not in setClip, so a clip under which nothing is added costs
// no call.
std::size_t Batch::unitOf(const Texture& texture, bool smooth) {
    // The shared index buffer reaches 4 * 4096 = 16384 vertices, so a full call must end here.
    if (frame_.calls.empty() || frame_.calls.back().clip != clip_ ||
        frame_.vertices.size() - frame_.calls.back().vertices == 4 * Pipeline::MOST_QUADS)
        startCall();
    // Parts of one page share a unit, but the same page drawn both smooth and not smooth takes
    // two.
    const Used wanted{texture.page().number(), smooth};
    const std::span ofCall = std::span(frame_.textures).subspan(frame_.calls.back().textures);
    const auto found = std::ranges::find(ofCall, wanted);
    if (found != ofCall.end()) return static_cast<std::size_t>(found - ofCall.begin());
    // The new call starts behind all textures so far, so the one pushed next becomes its unit 0.
    if (ofCall.size() == Pipeline::UNITS) startCall();
    frame_.textures.push_back(wanted);
    pages_.push_back(base::self(&texture.page()));
    return frame_.textures.size() - 1 - frame_.calls.back().textures;
}

void Batch::add(const Texture& texture, const Corners& corners, const Paint& paint) {
    // Written this way round, the test also skips an alpha that is not a number.
    if (!(paint.alpha > 0)) return;
    // Must come before the vertices are pushed: it may start a call, which notes the present
    // number of vertices as its first.
    const auto unit = static_cast<float>(unitOf(texture, paint.smooth));
    const std::uint32_t colour = colourOf(paint);
    const Rectangle& part = texture.coordinates();
    for (const Corner& corner : corners) {
        // The coordinates are multiplied by the depth here and divided by it again in the fragment
        // shader, after interpolation. At depth 0.5, a coordinate of 0.8 travels as 0.4 and
        // becomes 0.8 again.
        const double depth = corner.depth;
        frame_.vertices.push_back({static_cast<float>(corner.position.x), static_cast<float>(corner.position.y),
                                   static_cast<float>((part.x + corner.coordinates.x * part.width) * depth),
                                   static_cast<float>((part.y + corner.coordinates.y * part.height) * depth),
                                   static_cast<float>(depth), colour, unit});
    }
}

bool Batch::end() {
    const bool isNew = frame_ != drawn_;
    if (isNew) {
        draw();
        // Copied after draw, so a frame whose drawing threw is not taken for drawn. The copy holds
        // page numbers, not pages, and so keeps no texture alive.
        drawn_ = frame_;
    }
    pages_.clear();
    return isNew;
}

void Batch::draw() const {
    const Pipeline& pipeline = *Context::current()->pipeline();
    GLint target = 0;
    glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &target);
    const bool isWindow = target == 0;
    const auto [width, height, background] = std::tuple(frame_.width, frame_.height, frame_.background);
    const auto part = [&](int shift) { return static_cast<float>(background >> shift & 255) / 255; };
    // glClear obeys the scissor, so a clip left from an earlier frame would leave old pixels
    // standing.
    glDisable(GL_SCISSOR_TEST);
    // Multiplied by alpha, as the vertex colours are.
    glClearColor(part(16) * part(24), part(8) * part(24), part(0) * part(24), part(24));
    glClear(GL_COLOR_BUFFER_BIT);
    for (const auto& page : pages_) page->handle();  // all uploads first: they bind textures, too

    const float up = isWindow ? -1 : 1;  // the rows of a window count from below
    glViewport(0, 0, width, height);
    glUseProgram(pipeline.program);
    // The shader computes position * xy + zw. At width 1136, x = 0 becomes -1 and x = 1136 becomes
    // 1. In a window y = 0 becomes 1, the top; in a capture it becomes -1, the first row.
    glUniform4f(pipeline.toClipSpace, 2 / static_cast<float>(width), 2 * up / static_cast<float>(height), -1, -up);
    glEnable(GL_BLEND);
    // The colours already contain their alpha, hence GL_ONE for the source.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glBindVertexArray(pipeline.vertexArray);
    // Must be bound before the attributes are set, since glVertexAttribPointer takes the buffer
    // bound at that moment.
    glBindBuffer(GL_ARRAY_BUFFER, pipeline.vertices);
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
        // Only the colour bytes are normalised, so 255 reaches the shader as 1. The index i must
        // match the locations in the vertex shader.
        glVertexAttribPointer(i, size, type, type == GL_UNSIGNED_BYTE, sizeof(Vertex),
                              reinterpret_cast<const void*>(offset));
    }

    for (std::size_t i = 0; i < frame_.calls.size(); ++i) {
        const Call& call = frame_.calls[i];
        const bool isLast = i + 1 == frame_.calls.size();
        const std::size_t texturesEnd = isLast ? frame_.textures.size() : frame_.calls[i + 1].textures;
        const std::size_t verticesEnd = isLast ? frame_.vertices.size() : frame_.calls[i + 1].vertices;
        applyClip(call.clip, width, height, isWindow);
        for (std::size_t texture = call.textures; texture < texturesEnd; ++texture) {
            const auto unit = static_cast<GLuint>(texture - call.textures);
            glActiveTexture(GL_TEXTURE0 + unit);
            glBindTexture(GL_TEXTURE_2D, pages_[texture]->handle());
            glBindSampler(unit, pipeline.samplers[frame_.textures[texture].smooth]);
        }
        const std::size_t count = verticesEnd - call.vertices;
        // Each call loads its own vertices to the start of the buffer, so the same indices from 0
        // serve every call. add pushes four vertices after each startCall, so the first one
        // exists.
        glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(count * sizeof(Vertex)), &frame_.vertices[call.vertices],
                     GL_STREAM_DRAW);
        // Four vertices make six indices: 8 vertices are 2 quads and 12 indices.
        glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(count / 4 * 6), GL_UNSIGNED_SHORT, nullptr);
    }
}

}  // namespace gpu
