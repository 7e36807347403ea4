#pragma once

#include "components/files/PickedFile.h"

#include <QCoro/QCoroTask>
#include <QObject>
#include <functional>

class Layers;

/// What a dialog of the system is opened for.
struct FileQuestion {
    enum Kind { openFile, openFiles, saveFile, openFolder };

    Kind kind = openFile;
    QString title = {};
    /// Where the dialog starts.
    QString folder = {};
    QString fileName = {};
    /// Without their dots, like "png". The dialog shows no other files.
    QStringList extensions = {};
};

/// Asks for files and folders of this computer, in the dialogs of the system:
///
///     const QStringList paths = co_await fileDialogs.openFiles({"csv", "txt"});
///
/// Nothing is answered when the user cancels or the window goes away.
class FileDialogs : public QObject {
    Q_OBJECT

public:
    explicit FileDialogs(Layers &layers, QObject *parent = nullptr)
        : QObject(parent)
        , m_layers(layers)
    {
    }

    [[nodiscard]] QCoro::Task<QStringList> openFiles(QStringList extensions, bool several = false);
    [[nodiscard]] QCoro::Task<QString> saveFile(QString title, QString fileName, QString folder, QString extension);
    [[nodiscard]] QCoro::Task<QString> openFolder(QString title, QString folder = {});

    /// Answers with what the files hold that the user opens. Fails with a Failure when one cannot be read.
    [[nodiscard]] QCoro::Task<QList<PickedFile>> pickFiles(QStringList extensions);

    /// When set, it answers in place of the user: a test cannot press the buttons of the system.
    std::function<QStringList(const FileQuestion &)> answerer;

private:
    [[nodiscard]] QCoro::Task<QStringList> ask(FileQuestion question);
    QString usualFolder(const QStringList &extensions) const;

    Layers &m_layers;
    /// Where the user found photos last, or patterns, by their first extension.
    QHash<QString, QString> m_lastFolders;
};
