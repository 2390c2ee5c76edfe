// What all batches share on the GPU: one program, one vertex buffer, two ways to sample.
#pragma once

#include <GLES3/gl3.h>

#include "platform/gpu/Context.h"

namespace gpu {

struct Context::Pipeline {
    static constexpr std::size_t UNITS = 16, MOST_QUADS = 4096;

    Pipeline();
    ~Pipeline();

    GLuint program = 0, vertexArray = 0, vertices = 0, indices = 0, samplers[2] = {};
    GLint toClipSpace = -1;
};

}  // namespace gpu
