/*
 * Lists the patterns of one subject, fetched from the atlas service by the id of that subject.
 */
#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "gallery/atlas/MotifAtlasService.h"

/// The patterns of a subject of the gallery.
class MotifPatterns : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(MotifSubject subject MEMBER m_subject)
    Q_PROPERTY(PagedList *patterns READ patterns CONSTANT)

public:
    using PageObject::PageObject;

    PagedList *patterns() { return &m_patterns; }

private:
    MotifSubject m_subject;
    // The id is read when the list fetches, not when it is built, so the subject must be set by
    // then.
    PagedListOf<MotifAsset> m_patterns{[this] { return shared<MotifAtlasService>().fetchSubjectAssets(m_subject.id); }};
};
