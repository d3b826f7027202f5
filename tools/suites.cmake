# Lists the suites of a test program for ctest: one process for each suite, since starting one under the
# sanitizers costs more than most tests. Tests with a parameter are long ones and get a process each.
# They come last: they are shorter than the long suites, and fill the cores while those end.
# The time limit is for what hangs, since a sound suite may take many minutes on a busy machine.
execute_process(COMMAND ${PROGRAM} --gtest_list_tests WORKING_DIRECTORY ${FOLDER} OUTPUT_VARIABLE tests
                COMMAND_ERROR_IS_FATAL ANY)
string(REGEX MATCHALL "[^\n]+" lines "${tests}")
set(suites)
set(singles)
macro(add list name filter)
  string(APPEND ${list} "add_test([[${name}]] [[${PROGRAM}]] [[--gtest_filter=${filter}]])\n"
    "set_tests_properties([[${name}]] PROPERTIES TIMEOUT 1500 WORKING_DIRECTORY [[${FOLDER}]])\n")
endmacro()
foreach(line ${lines})
  if(line MATCHES "^([^ ]+)\\.( |$)")
    set(suite ${CMAKE_MATCH_1})
    if(NOT suite MATCHES "/")
      add(suites ${suite} ${suite}.*)
    endif()
  elseif(suite MATCHES "/" AND line MATCHES "^  ([^ ]+)")
    set(test ${suite}.${CMAKE_MATCH_1})
    add(singles ${test} ${test})
  endif()
endforeach()
file(WRITE ${LIST} "${suites}${singles}")
