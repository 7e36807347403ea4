# Builds for Windows on Debian: clang with the headers and the runtime of Debian's GCC for Windows.
# tools/windows-libraries puts this file into the folder of the libraries.
set(CMAKE_SYSTEM_NAME Windows)
set(CMAKE_SYSTEM_PROCESSOR AMD64)
set(target x86_64-w64-mingw32)
set(CMAKE_SYSROOT ${CMAKE_CURRENT_LIST_DIR}/system)
set(libraries ${CMAKE_CURRENT_LIST_DIR}/libraries)

# Never GCC itself, and never -femulated-tls: with either, thread_local objects are destroyed after their memory was
# freed. Qt's own are among them, and then the program hangs when it is closed.
set(CMAKE_C_COMPILER clang)
set(CMAKE_CXX_COMPILER clang++)
set(CMAKE_C_COMPILER_TARGET ${target})
set(CMAKE_CXX_COMPILER_TARGET ${target})
set(CMAKE_RC_COMPILER ${target}-windres)
set(CMAKE_AR ${target}-ar CACHE FILEPATH "")
set(CMAKE_RANLIB ${target}-ranlib CACHE FILEPATH "")
set(CMAKE_SHARED_LINKER_FLAGS_INIT -fuse-ld=lld)
set(CMAKE_MODULE_LINKER_FLAGS_INIT -fuse-ld=lld)
# Lets the main thread compute as exactly as all others: the values of a colour must not depend on the thread.
set(CMAKE_EXE_LINKER_FLAGS_INIT "-fuse-ld=lld ${CMAKE_SYSROOT}/${target}/lib/CRT_fp8.o")
set(system "-lpthread -lkernel32 -luser32 -lgdi32 -lwinspool -lshell32 -lole32 -loleaut32 -luuid -lcomdlg32 -ladvapi32")
set(CMAKE_C_STANDARD_LIBRARIES ${system} CACHE STRING "")
set(CMAKE_CXX_STANDARD_LIBRARIES ${system} CACHE STRING "")

# Nothing of this machine may be taken for a library of the target. But its Qt lends the code generators.
set(CMAKE_FIND_ROOT_PATH ${CMAKE_SYSROOT}/${target} ${libraries})
set(CMAKE_FIND_ROOT_PATH_MODE_PROGRAM NEVER)
set(CMAKE_FIND_ROOT_PATH_MODE_LIBRARY ONLY)
set(CMAKE_FIND_ROOT_PATH_MODE_INCLUDE ONLY)
set(CMAKE_FIND_ROOT_PATH_MODE_PACKAGE ONLY)
set(CMAKE_PREFIX_PATH ${libraries})
set(QT_HOST_PATH /usr)
set(QT_HOST_PATH_CMAKE_DIR /usr/lib/${CMAKE_HOST_SYSTEM_PROCESSOR}-linux-gnu/cmake)

set(CMAKE_CROSSCOMPILING_EMULATOR wine64) # runs the tests
