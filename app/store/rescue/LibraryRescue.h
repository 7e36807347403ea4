#pragma once

#include "store/rescue/RescuedLibrary.h"

/// Puts what can be read of a damaged library into a new one, which takes its place. Nobody may have the file open.
/// Throws a Failure, and leaves all as it was, when that is not possible.
RescuedLibrary rescueLibrary(const QString &file);

/// Ends a rescue that was interrupted when the new library was complete.
void finishRescue(const QString &file);
