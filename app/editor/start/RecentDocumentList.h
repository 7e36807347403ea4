#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "store/documents/DocumentLibrary.h"

/// The documents of the library that can be opened here, the last changed one first.
class RecentDocumentList : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *documents READ documents CONSTANT)

public:
    using PageObject::PageObject;

    PagedList *documents() { return &m_documents; }

    void classBegin() override;

private:
    PagedListOf<DocumentSummary> m_documents{[this] { return shared<DocumentLibrary>().openableSummaries(); }};
};
