#pragma once

#include "components/pages/PageObject.h"
#include "store/documents/DocumentSummary.h"

#include <QCoro/QCoroTask>
#include <QImage>

/// The small picture of a document of the library, for one view to show.
class DocumentThumbnail : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(DocumentSummary document READ document WRITE setDocument NOTIFY documentChanged)
    /// Null while it is loading, and for a document without one.
    Q_PROPERTY(QImage image READ image NOTIFY imageChanged)
    Q_PROPERTY(bool hasImage READ hasImage NOTIFY imageChanged)

public:
    using PageObject::PageObject;

    const DocumentSummary &document() const { return m_document; }
    void setDocument(const DocumentSummary &document);
    QImage image() const { return m_image; }
    bool hasImage() const { return !m_image.isNull(); }

signals:
    void documentChanged();
    void imageChanged();

private:
    [[nodiscard]] QCoro::Task<> load();

    DocumentSummary m_document;
    QImage m_image;
};
