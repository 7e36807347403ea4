/*
 * Lists the versions of an artwork and rolls it back to one of them, with the list outdated once a
 * rollback has ended.
 */
#include "VersionHistory.h"

#include "api/artworks/Artworks.h"

// The id is read at each fetch, as it is not yet set during construction.
VersionHistory::VersionHistory(QObject *parent)
    : PageObject(parent)
    , m_versions([this] { return shared<Artworks>().fetchVersions(m_artworkId.toLongLong()); })
{
    // Also after a failure: the server may have done it, and only its answer got lost.
    connect(rollingBack, &PageAction::changed, this, [this] {
        if (!rollingBack->isRunning())
            m_versions.outdate();
    });
}

void VersionHistory::classBegin()
{
    PageObject::classBegin();
    connect(&shared<Artworks>(), &Artworks::myWorksChanged, &m_versions, &PagedList::startOver);
}

void VersionHistory::rollBack(int versionNo)
{
    rollingBack->run([=, this] { return shared<Artworks>().rollBack(m_artworkId.toLongLong(), versionNo); },
                     [=, this](int present) {
                         // Without a positive number in the answer, the message names the version
                         // asked for.
                         tell("versionRollbackSuccess", {{"no", present > 0 ? present : versionNo}});
                     });
}
