/*
 * Keeps a list of works in step with changes made elsewhere: to the works, their authors or the
 * signed-in user.
 */
#include "ArtworkList.h"

#include "api/artworks/Artworks.h"
#include "api/people/People.h"

void ArtworkList::follow(const PageObject &page)
{
    const Artworks &artworks = page.shared<Artworks>();
    followMark(artworks, &ArtworkSummary::id);
    keepUpWith(artworks);
    keepUpWith(page.shared<People>(), &ArtworkSummary::userUuid,
               [](ArtworkSummary &work, const QJsonObject &values) { work.updateAuthor(values); });
    connect(&artworks, &Artworks::myWorksChanged, this, [this] {
        if (m_isPublic)
            mapItems(&ArtworkSummary::forgetMarks);
        else
            startOver();
    });
    // Read once, so showOwn() has to come before follow(), while m_isPublic is looked up at each
    // signal.
    if (m_isOwn)
        connect(&artworks, &Artworks::added, this, &ArtworkList::outdate);
}

void ArtworkList::showOwn(std::function<bool(const ArtworkSummary &)> belongs)
{
    showOwn();
    // Runs after each change, so a work that no longer belongs leaves without a reload.
    connect(this, &ArtworkList::changed, this,
            [=, this] { removeItems([&](const ArtworkSummary &work) { return !belongs(work); }); });
}
