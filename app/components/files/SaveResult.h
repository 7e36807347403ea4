#pragma once

#include <QString>

/// What came of asking the user where to save a file.
struct SaveResult {
    bool saved = false;
    QString path;
    QString folder;
    QString fileName;
};
