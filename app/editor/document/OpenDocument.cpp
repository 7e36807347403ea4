#include "OpenDocument.h"

#include "canvas/layers/StoredLayers.h"

OpenDocument::OpenDocument(QObject *parent)
    : QObject(parent)
{
}

QString OpenDocument::title() const
{
    const QString size = QString("%1x%2").arg(m_document.width).arg(m_document.height);
    return m_document.name.isEmpty() ? "规格 " + size : m_document.name + " (" + size + ")";
}

void OpenDocument::open(const QString &) { }

void OpenDocument::openNew(const QVariant &document)
{
    m_document = document.value<PatternDocument>();
    m_drawing.setColors(m_document.colors);
    m_drawing.open({m_document.width, m_document.height}, editorLayersOf(m_document.frames.first(), m_document.colors));
    m_state = Ready;
    emit stateChanged();
    emit changed();
}

void OpenDocument::save() { }
void OpenDocument::leave() { }
void OpenDocument::runMenuAction(const QString &) { }
