/*
 * Builds the OpenGL objects that all batches use: the program, the vertex array with its quad
 * indices, the vertex buffer and two samplers. The vertex shader turns pixels into clip space, and
 * the fragment shader picks a texture by its unit and multiplies it by the tint. Both constructor
 * and destructor need a current context. Batch::draw relies on the attribute locations, the index
 * order and the sampler order set here.
 */
#include "platform/gpu/Pipeline.h"

#include <fmt/format.h>

namespace gpu {

namespace {

// Mesa's renderer for machines without a GPU would sample in every branch of a switch. It can index instead, since it
// shades one quad at a time; GPUs cannot.
bool mayIndexTextures() {
    GLint minor = 0;
    glGetIntegerv(GL_MINOR_VERSION, &minor);
    const std::string_view renderer = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    // compile declares version 3.20 in this case, so the context must offer it. Under 3.00 an
    // array of samplers takes only constant indices.
    return minor >= 2 && renderer.starts_with("llvmpipe");
}

// Starts with a line break, as the fragment shader does, because compile puts the #version line in
// front without one. The unit is passed on flat, since interpolation could change it.
constexpr char VERTEX_SHADER[] = R"(
uniform vec4 toClipSpace;
layout(location = 0) in vec2 position;
layout(location = 1) in vec3 coordinates;
layout(location = 2) in vec4 colour;
layout(location = 3) in float unit;
out vec3 place;
out vec4 tint;
flat out int texture_;
void main() {
    gl_Position = vec4(position * toClipSpace.xy + toClipSpace.zw, 0, 1);
    place = coordinates;
    tint = colour;
    texture_ = int(unit);
})";

std::string fragmentShader() {
    // One case for each unit, such as "case 0: return texture(textures[0], at);".
    std::string choice;
    for (std::size_t unit = 0; unit < Context::Pipeline::UNITS; ++unit)
        choice += fmt::format("case {0}: return texture(textures[{0}], at);\n", unit);
    return fmt::format(R"(
precision mediump float;
precision highp int;
uniform sampler2D textures[{}];
in highp vec3 place;
in vec4 tint;
flat in int texture_;
out vec4 colour;
vec4 sampled(highp vec2 at) {{ {} }}
void main() {{ colour = sampled(place.xy / place.z) * tint; }})",
                       Context::Pipeline::UNITS,
                       mayIndexTextures() ? "return texture(textures[texture_], at);"
                                          : "switch (texture_) { " + choice + "} return vec4(0);");
}

// Serves shaders and programs alike, as the two functions that read their logs take the same
// arguments. A longer log is cut to 1023 characters.
template <class ReadLog> [[noreturn]] void refuse(ReadLog&& readLog, GLuint shader) {
    char reason[1024] = {};
    readLog(shader, sizeof reason, nullptr, reason);
    throw std::runtime_error(std::string("The GPU refuses the shader: ") + reason);
}

GLuint compile(GLenum kind, const std::string& source) {
    const GLuint shader = glCreateShader(kind);
    // The version has to be the first line of the source, so it goes in as a part of its own.
    const char* const parts[] = {mayIndexTextures() ? "#version 320 es" : "#version 300 es", source.c_str()};
    glShaderSource(shader, 2, parts, nullptr);
    glCompileShader(shader);
    GLint works = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &works);
    if (!works) refuse(glGetShaderInfoLog, shader);
    return shader;
}

}  // namespace

Context::Pipeline::Pipeline() {
    program = glCreateProgram();
    for (const auto& [kind, source] : {std::pair<GLenum, std::string>{GL_VERTEX_SHADER, VERTEX_SHADER},
                                       std::pair<GLenum, std::string>{GL_FRAGMENT_SHADER, fragmentShader()}}) {
        const GLuint shader = compile(kind, source);
        glAttachShader(program, shader);
        // OpenGL only marks an attached shader for deletion; it goes together with the program.
        glDeleteShader(shader);
    }
    glLinkProgram(program);
    GLint works = 0;
    glGetProgramiv(program, GL_LINK_STATUS, &works);
    if (!works) refuse(glGetProgramInfoLog, program);
    // glUniform1iv writes to the program in use.
    glUseProgram(program);
    toClipSpace = glGetUniformLocation(program, "toClipSpace");
    GLint units[UNITS];
    // Sampler i of the array reads texture unit i, which is how Batch::draw binds them.
    std::iota(units, units + UNITS, 0);
    glUniform1iv(glGetUniformLocation(program, "textures"), UNITS, units);

    std::vector<std::uint16_t> corners;
    // The corners come as top left, top right, bottom left, bottom right, so 0 1 2 and 1 3 2 are
    // the two triangles. Quad 1 gives 4 5 6 5 7 6. The largest index is 4 * 4095 + 3 = 16383 and
    // fits 16 bits.
    for (std::size_t quad = 0; quad < MOST_QUADS; ++quad)
        for (const std::size_t corner : {0, 1, 2, 1, 3, 2})
            corners.push_back(static_cast<std::uint16_t>(4 * quad + corner));
    glGenVertexArrays(1, &vertexArray);
    // Bound before the index buffer, because the vertex array remembers that binding; Batch::draw
    // binds just the array and gets the indices with it.
    glBindVertexArray(vertexArray);
    glGenBuffers(1, &vertices);
    glGenBuffers(1, &indices);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(corners.size() * 2), corners.data(), GL_STATIC_DRAW);

    glGenSamplers(2, samplers);
    // The flag is the index: samplers[0] takes the nearest pixel, samplers[1] blends.
    for (const bool smooth : {false, true}) {
        const GLint filter = smooth ? GL_LINEAR : GL_NEAREST;
        // Texture pages set no filter and upload a single level. OpenGL's default filter expects
        // smaller levels too, and without these samplers the textures would count as incomplete.
        for (const GLenum name : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
            glSamplerParameteri(samplers[smooth], name, filter);
        // Repeating, the default, would blend the opposite edge into the border of a smooth
        // texture.
        for (const GLenum name : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
            glSamplerParameteri(samplers[smooth], name, GL_CLAMP_TO_EDGE);
    }
}

Context::Pipeline::~Pipeline() {
    glDeleteProgram(program);
    glDeleteVertexArrays(1, &vertexArray);
    glDeleteBuffers(1, &vertices);
    glDeleteBuffers(1, &indices);
    glDeleteSamplers(2, samplers);
}

}  // namespace gpu
