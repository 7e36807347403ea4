#pragma once

#include "components/lists/PagedList.h"
#include "store/documents/DocumentSummary.h"

#include <QQmlParserStatus>

/// The documents of the library that can be opened here, the last changed one first.
class RecentDocumentList : public QObject, public QQmlParserStatus {
    Q_OBJECT
    QML_ELEMENT
    Q_INTERFACES(QQmlParserStatus)

    Q_PROPERTY(PagedList *documents READ documents CONSTANT)

public:
    using QObject::QObject;

    PagedList *documents() { return &m_documents; }

    void classBegin() override;
    void componentComplete() override { }

private:
    [[nodiscard]] QCoro::Task<QList<DocumentSummary>> load();

    PagedListOf<DocumentSummary> m_documents{[this] { return load(); }};
};
