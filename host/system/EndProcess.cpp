#include "EndProcess.h"

#include <cstdio>
#include <cstdlib>
#ifdef _WIN32
#include <windows.h>
#endif

void endProcess(int result)
{
    std::fflush(nullptr);
#ifdef _WIN32
    TerminateProcess(GetCurrentProcess(), UINT(result)); // the usual end tells the libraries
#endif
    std::_Exit(result);
}
