#pragma once

#include "core/sharing/SharedObjects.h"
#include "patterns/document/PatternDocument.h"

#include <QCoro/QCoroTask>
#include <QPointer>

class BrandAdaptation;
class DocumentLibrary;
class Drawing;
class FileDialogs;
class Layers;
class PlatformFileIo;
class Router;
class ToolBox;

/// Patterns as files: opens them in the editor from wherever the user is, and writes them where he wants.
class ProjectFiles : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(ProjectFiles)

public:
    ProjectFiles(DocumentLibrary &library, FileDialogs &dialogs, PlatformFileIo &files, Router &router, Layers &layers,
                 BrandAdaptation &adaptation, ToolBox &tools);

    /// Lets the user choose the file.
    Q_INVOKABLE void choose();
    /// Takes the place of the pages that are open, once they have let go of what is not saved.
    Q_INVOKABLE void open(const QString &path);
    /// For what is dropped on the window. It may come from a web page, which may not lead to other computers.
    Q_INVOKABLE void open(const QUrl &address);

    /// Writes a document with what is drawn in it. The user may first replace colours that no bead has.
    void save(const PatternDocument &document, Drawing &drawing);

private:
    [[nodiscard]] QCoro::Task<> openChosen();
    [[nodiscard]] QCoro::Task<> openFile(QString path);
    [[nodiscard]] QCoro::Task<> saveFile(PatternDocument document, QPointer<Drawing> drawing);

    DocumentLibrary &m_library;
    FileDialogs &m_dialogs;
    PlatformFileIo &m_files;
    Router &m_router;
    Layers &m_layers;
    BrandAdaptation &m_adaptation;
    ToolBox &m_tools;
};
