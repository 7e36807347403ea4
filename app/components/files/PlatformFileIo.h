#pragma once

#include "components/files/SaveResult.h"

#include <QCoro/QCoroTask>

class FileDialogs;
class Preferences;

/// Saves files where the user wants them, and remembers the folder for the next time.
class PlatformFileIo {
public:
    PlatformFileIo(FileDialogs &dialogs, Preferences &preferences)
        : m_dialogs(dialogs)
        , m_preferences(preferences)
    {
    }

    /// The user chooses the place; when he cancels, nothing is saved. Fails with a Failure when the file cannot be
    /// written, and then leaves the one that was there.
    [[nodiscard]] QCoro::Task<SaveResult> saveBytes(QByteArray bytes, QString extension, QString name);

    /// Empty when there is none, or not any more.
    [[nodiscard]] QCoro::Task<QString> readExportDirectory();
    void storeExportDirectory(const QString &folder);
    void clearExportDirectory();

private:
    FileDialogs &m_dialogs;
    Preferences &m_preferences;
};
