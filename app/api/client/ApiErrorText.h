#pragma once

#include <QString>

/// The key of the text that tells what an error code of the server means, "apiUnknownError" for an unknown one.
QString apiErrorTextKey(int code);
