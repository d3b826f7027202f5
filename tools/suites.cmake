# Lists the suites of a test program for ctest: one process for each suite, since starting one under the
# sanitizers costs more than most tests.
execute_process(COMMAND ${PROGRAM} --gtest_list_tests OUTPUT_VARIABLE tests COMMAND_ERROR_IS_FATAL ANY)
string(REGEX MATCHALL "[^\n]+" lines "${tests}")
set(text)
foreach(line ${lines})
  if(line MATCHES "^([^ ]+)\\.( |$)")
    set(suite ${CMAKE_MATCH_1})
    string(APPEND text "add_test([[${suite}]] [[${PROGRAM}]] [[--gtest_filter=${suite}.*]])\n"
                       "set_tests_properties([[${suite}]] PROPERTIES TIMEOUT 300 WORKING_DIRECTORY [[${FOLDER}]])\n")
  endif()
endforeach()
file(WRITE ${LIST} "${text}")
