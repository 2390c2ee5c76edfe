# Writes down what is being built: cmake -DFOLDER=... -DVERSION=... -DFILE=... -P BuildRecord.cmake
# Only a new revision or version changes the file, so that nothing is compiled in vain.
set(separator "\n")
execute_process(
    COMMAND git -C ${FOLDER} log -1 --date=iso "--format=%H%n%ad%n%cd%n%s"
    OUTPUT_VARIABLE revision OUTPUT_STRIP_TRAILING_WHITESPACE ERROR_QUIET)
string(REGEX MATCH "^([^\n]*)\n([^\n]*)\n([^\n]*)\n(.*)$" whole "${revision}")
set(hash "${CMAKE_MATCH_1}")
set(author "${CMAKE_MATCH_2}")
set(committer "${CMAKE_MATCH_3}")
string(REGEX REPLACE "([\"\\\\])" "\\\\\\1" message "${CMAKE_MATCH_4}")

if(EXISTS ${FILE})
    file(READ ${FILE} before)
    string(FIND "${before}" "\"appVersion\": \"${VERSION}\", \"gitHash\": \"${hash}\"" same)
    if(NOT same EQUAL -1)
        return()
    endif()
endif()

string(TIMESTAMP now "%Y-%m-%d %H:%M:%S" UTC)
file(WRITE ${FILE} "namespace poker {
extern const char* const BUILD_RECORD;
const char* const BUILD_RECORD = R\"record({\"appVersion\": \"${VERSION}\", \"gitHash\": \"${hash}\",
\"compileDate\": \"${now}\", \"gitMessage\": \"${message}\",
\"gitAuthorDate\": \"${author}\", \"gitCommitterDate\": \"${committer}\"})record\";
}
")
