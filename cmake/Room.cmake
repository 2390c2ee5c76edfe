# room(NAME FOLDER [HEADERS_OF room] [USES room...] [PACKAGES library...] [EXCLUDE folder...])
#
# One library from all sources below FOLDER, and one test program NAME_test from tests/ at the same place. Both see and link
# what is named here, with what that stands on, and nothing else: an include from another room ends with "No such file or
# directory". Benchmarks from bench/ at the same place become NAME_bench.
#
# Twelve files are compiled as one, which reads the headers once, so names at the top of a .cpp file differ within a room.
# HEADERS_OF shares the precompiled headers of a room below.
include(GoogleTest)

set(STANDARD_HEADERS
    <algorithm> <any> <array> <charconv> <chrono> <cmath> <concepts> <cstdint> <cstring> <deque> <functional> <map>
    <memory> <numbers> <numeric> <optional> <random> <set> <span> <stdexcept> <string> <string_view> <tuple> <unordered_map>
    <utility> <variant> <vector>)

function(sources_below result folder)
    cmake_parse_arguments(PARSE_ARGV 2 arg "" "" "EXCLUDE")
    file(GLOB_RECURSE found CONFIGURE_DEPENDS ${folder}/*.cpp)
    foreach(excluded IN LISTS arg_EXCLUDE)
        list(FILTER found EXCLUDE REGEX "/${folder}/${excluded}(/|$)")
    endforeach()
    set(${result} ${found} PARENT_SCOPE)
endfunction()

function(room_library name folder)
    cmake_parse_arguments(PARSE_ARGV 2 arg "" "HEADERS_OF" "USES;PACKAGES;EXCLUDE")
    sources_below(sources ${folder} EXCLUDE ${arg_EXCLUDE})
    if(sources)
        add_library(${name} STATIC ${sources})
        set_target_properties(${name} PROPERTIES UNITY_BUILD ON UNITY_BUILD_BATCH_SIZE 12)
        if(arg_HEADERS_OF)
            target_precompile_headers(${name} REUSE_FROM ${arg_HEADERS_OF})
        else()
            target_precompile_headers(${name} PRIVATE ${STANDARD_HEADERS})
        endif()
        set(scope PUBLIC)
    else()
        add_library(${name} INTERFACE)
        set(scope INTERFACE)
    endif()

    # An include folder that holds this room alone.
    string(REGEX REPLACE "^src/" "" place ${folder})
    set(seen ${PROJECT_BINARY_DIR}/include/${name})
    cmake_path(GET place PARENT_PATH above)
    file(MAKE_DIRECTORY ${seen}/${above})
    file(CREATE_LINK ${PROJECT_SOURCE_DIR}/${folder} ${seen}/${place} SYMBOLIC)
    target_include_directories(${name} ${scope} ${seen})
    target_link_libraries(${name} ${scope} ${arg_USES} ${arg_PACKAGES})
endfunction()

function(room name folder)
    cmake_parse_arguments(PARSE_ARGV 2 arg "" "HEADERS_OF" "USES;PACKAGES;EXCLUDE")
    room_library(${name} ${folder} ${ARGN})
    string(REGEX REPLACE "^src/" "" place ${folder})
    room_test(${name}_test tests/${place} USES ${name} EXCLUDE ${arg_EXCLUDE})
    room_bench(${name}_bench bench/${place} USES ${name} EXCLUDE ${arg_EXCLUDE})
endfunction()

# The test program of a room; none while it has no tests. BATCHED compiles eight files as one: each then has a namespace of
# its own, named after the file.
function(room_test name folder)
    cmake_parse_arguments(PARSE_ARGV 2 arg "BATCHED" "" "USES;EXCLUDE")
    sources_below(sources ${folder} EXCLUDE ${arg_EXCLUDE})
    if(NOT sources OR NOT BUILD_TESTING)
        return()
    endif()
    add_executable(${name} ${sources})
    if(arg_BATCHED)
        set_target_properties(${name} PROPERTIES UNITY_BUILD ON UNITY_BUILD_BATCH_SIZE 8)
    endif()
    target_precompile_headers(${name} PRIVATE ${STANDARD_HEADERS} <gtest/gtest.h>)
    target_include_directories(${name} PRIVATE ${PROJECT_SOURCE_DIR}/tests)
    target_link_libraries(${name} PRIVATE ${arg_USES} GTest::gtest_main)
    gtest_discover_tests(${name} WORKING_DIRECTORY ${PROJECT_SOURCE_DIR} DISCOVERY_MODE PRE_TEST
        PROPERTIES TIMEOUT 300 ENVIRONMENT SDL_AUDIODRIVER=dummy)
endfunction()

# The benchmarks of a room; none while it has none.
function(room_bench name folder)
    cmake_parse_arguments(PARSE_ARGV 2 arg "" "" "USES;EXCLUDE")
    sources_below(sources ${folder} EXCLUDE ${arg_EXCLUDE})
    if(NOT sources OR NOT BUILD_BENCH)
        return()
    endif()
    add_executable(${name} ${sources} bench/Allocations.cpp)
    target_precompile_headers(${name} PRIVATE ${STANDARD_HEADERS})
    target_include_directories(${name} PRIVATE bench tests)  # the worlds of the tests serve here too
    target_link_libraries(${name} PRIVATE ${arg_USES} benchmark::benchmark_main GTest::gtest)
endfunction()

# fuzz(NAME [USES room...] [SOURCES file...])
#
# Feeds tests/fuzz/NAME.cpp with broken inputs for ten seconds, beginning with the ones of the folder beside it.
# Sources are named where the reader's room is much larger than the reader. Only in the preset "fuzz".
function(fuzz name)
    cmake_parse_arguments(PARSE_ARGV 1 arg "" "" "USES;SOURCES")
    if(NOT BUILD_FUZZ)
        return()
    endif()
    add_executable(fuzz_${name} tests/fuzz/${name}.cpp ${arg_SOURCES})
    target_precompile_headers(fuzz_${name} PRIVATE ${STANDARD_HEADERS})
    target_include_directories(fuzz_${name} PRIVATE src)
    target_link_libraries(fuzz_${name} PRIVATE ${arg_USES})
    target_link_options(fuzz_${name} PRIVATE -fsanitize=fuzzer)
    file(MAKE_DIRECTORY ${PROJECT_BINARY_DIR}/found/${name})
    add_test(NAME fuzz_${name} COMMAND fuzz_${name} -max_total_time=10 -timeout=5
        ${PROJECT_BINARY_DIR}/found/${name} ${PROJECT_SOURCE_DIR}/tests/fuzz/${name})
    add_dependencies(fuzz fuzz_${name})
endfunction()
