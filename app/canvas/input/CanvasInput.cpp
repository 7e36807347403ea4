#include "CanvasInput.h"
