# art_step(KIND CODE folder... [DEPENDS file...] [FONTS font...] LINKS made=place... [COPIES made=place...])
#
# Lets the art tool make one kind of files when the code that draws it, its tables or the fonts have changed. What it makes lies in
# ~/.cache under the hash of all that, and the build folder links to it, so that ten build folders draw once.
function(art_step kind)
    cmake_parse_arguments(PARSE_ARGV 1 arg "" "" "CODE;DEPENDS;FONTS;LINKS;COPIES")
    file(GLOB inputs CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/art/*.cpp ${PROJECT_SOURCE_DIR}/art/*.h)
    set(folders ${arg_CODE})
    list(TRANSFORM folders PREPEND art/)
    foreach(folder IN LISTS folders ITEMS src/platform/base)
        file(GLOB_RECURSE code CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/${folder}/*.cpp ${PROJECT_SOURCE_DIR}/${folder}/*.h)
        list(APPEND inputs ${code})
    endforeach()
    file(GLOB_RECURSE installed /usr/share/fonts/*.ttf /usr/share/fonts/*.otf /usr/share/fonts/*.ttc
        /usr/share/sounds/*.sf3)
    foreach(file IN LISTS arg_DEPENDS)
        list(APPEND inputs ${PROJECT_SOURCE_DIR}/${file})
    endforeach()
    foreach(font IN LISTS arg_FONTS)
        set(file ${installed})
        list(FILTER file INCLUDE REGEX "/${font}$")
        if(NOT file)
            message(FATAL_ERROR "Font missing: ${font}. Run tools/install.")
        endif()
        list(APPEND inputs ${file})
    endforeach()

    set(copies ${arg_COPIES})
    list(TRANSFORM copies REPLACE "^.*=" "${CMAKE_BINARY_DIR}/")
    set(stamp ${CMAKE_BINARY_DIR}/steps/${kind}/used)
    set(list ${CMAKE_BINARY_DIR}/steps/${kind}.cmake)
    file(CONFIGURE OUTPUT ${list} @ONLY CONTENT [[
set(KIND "@kind@")
set(INPUTS "@inputs@")
set(LINKS "@arg_LINKS@")
set(COPIES "@arg_COPIES@")
set(SOURCE "@PROJECT_SOURCE_DIR@")
set(BUILD "@CMAKE_BINARY_DIR@")
]])
    add_custom_command(OUTPUT ${stamp} ${copies}
        COMMAND ${CMAKE_COMMAND} -DLIST=${list} -P ${PROJECT_SOURCE_DIR}/cmake/MakeArt.cmake
        DEPENDS ${inputs} ${list} ${PROJECT_SOURCE_DIR}/cmake/MakeArt.cmake
        COMMENT "Art: ${kind}" VERBATIM)
    add_custom_target(art_${kind} DEPENDS ${stamp})
    add_dependencies(art art_${kind})
endfunction()

add_custom_target(art ALL)
