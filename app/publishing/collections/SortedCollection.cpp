/*
 * Loads all works of a collection so that its owner can sort them and take some out. Removals
 * reach the server at once, but moves stay on the page until save sends the whole order.
 * m_hasMoved and m_hasRemoved remember whether there is an order to send.
 */
#include "SortedCollection.h"

#include "api/artworks/Artworks.h"
#include "api/collections/Collections.h"
#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"

void SortedCollection::classBegin()
{
    ArtworkChoice::classBegin();
    m_works.keepUpWith(shared<Artworks>());
    // Only moves can be lost by leaving, since removals are already with the server. An empty text
    // means that no question is needed.
    askBeforeLosing([this] { return m_hasMoved ? "collectionSortLeaveHint" : ""; });
}

void SortedCollection::forgetUser()
{
    ArtworkChoice::forgetUser();
    m_hasMoved = m_hasRemoved = false;
    m_works.startOver(); // the next one may not see all
}

void SortedCollection::componentComplete() { runAlone(m_works.load()); }

QCoro::Task<QList<ArtworkSummary>> SortedCollection::fetchWorks()
{
    const auto fetchPage = [&collections = shared<Collections>(), id = m_id](int page) {
        return collections.fetchWorks(id, Collections::Reader::owner, page, 60);
    };
    co_return co_await fetchAllWorks(fetchPage);
}

void SortedCollection::moveWork(int from, int to)
{
    m_works.move(from, to);
    m_hasMoved = true;
}

void SortedCollection::removeChosen()
{
    const auto &language = shared<LanguageController>();
    // The ids are copied before the question, so the request and the list later drop the same
    // works that were counted in it.
    const QList<qint64> ids = chosenIds();
    const QString question = language.translate("collectionRemoveConfirm", {{"count", ids.size()}});
    removing->runIf(
        confirm(shared<Layers>(), "collectionRemoveFrom", question, "collectionRemove", Confirmation::Destructive),
        [=, this] { return shared<Collections>().removeWorks(m_id, ids); },
        [=, this] {
            m_works.removeItems([&](const ArtworkSummary &work) { return ids.contains(work.id); });
            chooseNone();
            m_hasRemoved = true;
        });
}

QCoro::Task<> SortedCollection::sendOrder()
{
    // A removal also calls for sending the order, even if nothing was moved. With neither, the
    // request is left out and saving still succeeds.
    if (m_hasMoved || m_hasRemoved)
        co_await shared<Collections>().sortWorks(m_id, m_works.ids());
}

void SortedCollection::save()
{
    saving->run([this] { return sendOrder(); },
                [this] {
                    // Cleared before the signal, so that a page closing on it does not ask about
                    // unsaved moves. After a failure it stays set.
                    m_hasMoved = false;
                    emit saved();
                });
}
