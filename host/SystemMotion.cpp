#include "SystemMotion.h"

#ifdef _WIN32
#include <windows.h>

bool systemWantsNoAnimations()
{
    BOOL animations = TRUE;
    SystemParametersInfoW(SPI_GETCLIENTAREAANIMATION, 0, &animations, 0);
    return !animations;
}
#else
bool systemWantsNoAnimations() { return false; }
#endif
