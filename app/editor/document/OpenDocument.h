#pragma once

#include "canvas/drawing/Drawing.h"
#include "patterns/document/PatternDocument.h"

/// A document that is open in an editor page: opens it, knows whether it changed, saves it and lets the user leave.
/// What it asks and reports, it asks and reports itself.
class OpenDocument : public QObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(State state READ state NOTIFY stateChanged)
    Q_PROPERTY(Drawing *drawing READ drawing CONSTANT)
    /// With the size behind it: "Rose (29x29)".
    Q_PROPERTY(QString title READ title NOTIFY changed)
    Q_PROPERTY(DesignStage designStage READ designStage NOTIFY changed)

public:
    enum State { Loading, Missing, Ready };
    Q_ENUM(State)

    explicit OpenDocument(QObject *parent = nullptr);

    State state() const { return m_state; }
    Drawing *drawing() { return &m_drawing; }
    QString title() const;
    DesignStage designStage() const { return m_document.designStage; }

    /// Opens a document of the library.
    Q_INVOKABLE void open(const QString &docId);
    /// Opens a PatternDocument that the library does not know yet.
    Q_INVOKABLE void openNew(const QVariant &document);

    /// Saves and says so. A new document asks for its folder first.
    Q_INVOKABLE void save();
    /// Closes the page, after a question when something would be lost.
    Q_INVOKABLE void leave();
    /// Does what an entry of the editor's menu names, such as "clear".
    Q_INVOKABLE void runMenuAction(const QString &id);

signals:
    void stateChanged();
    void changed();

private:
    State m_state = Loading;
    PatternDocument m_document;
    Drawing m_drawing;
};
