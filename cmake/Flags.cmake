# What every translation unit is built with. No flag that lets the compiler change a result: products and sums are fused only where the
# code says so, and roundings follow the processor's mode. Integers wrap, since vectors also compute lanes that nobody reads.
set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_CXX_VISIBILITY_PRESET hidden)
set(CMAKE_VISIBILITY_INLINES_HIDDEN ON)
if(NOT CMAKE_BUILD_TYPE AND NOT CMAKE_CONFIGURATION_TYPES)
  if(PROJECT_IS_TOP_LEVEL)
    set(CMAKE_BUILD_TYPE Release)
  else() # a type of its own would keep the library out of what its parent installs
    add_compile_options(-O3)
  endif()
endif()

add_compile_options(-Wall -Wextra)
add_compile_options("$<$<COMPILE_LANG_AND_ID:CXX,GNU>:-Wno-maybe-uninitialized>") # each version doubts other variables, and none rightly
# g++ 12's own string moves take 10 times as long. It also drops calls of functions that store in a loop over two arrays of one object,
# where an element of one is 8 times as large as one of the other: it takes them for functions without effect.
add_compile_options("$<$<COMPILE_LANG_AND_ID:CXX,GNU>:-mstringop-strategy=libcall;-fno-ipa-modref;-fno-ipa-pure-const>")
add_compile_options("$<$<COMPILE_LANGUAGE:CXX>:-mavx2;-mfma;-ffp-contract=off;-frounding-math;-fno-math-errno;-fwrapv;-Wno-psabi>")
if(CMAKE_SIZEOF_VOID_P EQUAL 4)
  add_compile_options("$<$<COMPILE_LANGUAGE:CXX>:-msse2;-mfpmath=sse;-mstackrealign>")
endif()

find_program(ccache ccache)
if(ccache AND NOT CMAKE_CXX_COMPILER_LAUNCHER)
  set(CMAKE_CXX_COMPILER_LAUNCHER ${ccache})
endif()
