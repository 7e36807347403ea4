/*
 * Searches the plaza by name on this side. find fetches pages into m_known until m_found fills the
 * page asked for, and take keeps the two lists in step. A new search filters what is known again
 * and fetches on from there, while a plain reload starts from nothing.
 */
#include "PalettePlaza.h"

#include "api/palettes/SharedPalettes.h"

void PalettePlaza::classBegin()
{
    PageObject::classBegin();
    connect(&shared<SharedPalettes>(), &SharedPalettes::plazaChanged, &m_palettes, &PagedList::outdate);
}

void PalettePlaza::search(const QString &text)
{
    if (text.trimmed() == m_searchText)
        return;
    m_searchText = text.trimmed();
    m_found.clear();
    // Emptied first, since take appends the same palettes again and would double them.
    take(std::exchange(m_known, {}));
    // Has to be set before the list starts over, because find uses it up on page 1.
    m_keepsKnown = true;
    m_palettes.startOver();
}

void PalettePlaza::take(const QList<SharedPalette> &palettes)
{
    m_known += palettes;
    std::ranges::copy_if(palettes, std::back_inserter(m_found), [this](const SharedPalette &palette) {
        return palette.name.contains(m_searchText, Qt::CaseInsensitive);
    });
}

QCoro::Task<ListPage<SharedPalette>> PalettePlaza::find(int page, int pageSize)
{
    const QPointer self(this);
    // After each wait a find with an older number gives up, so it cannot mix its answer into the
    // lists.
    const int search = ++m_searches;
    if (page == 1 && !std::exchange(m_keepsKnown, false)) {
        m_known.clear();
        m_found.clear();
        m_knownPages = 0;
        m_areAllKnown = false;
    }
    // Page 2 of 20 needs 40 matches, which may take many pages of the server.
    while (!m_areAllKnown && m_found.size() < page * pageSize) {
        const auto answer = co_await shared<SharedPalettes>().fetchPlaza(m_knownPages + 1, pageSize);
        if (!self || search != m_searches)
            co_return {};
        ++m_knownPages;
        // A server that gives the same palettes for every page would be asked without end.
        const bool isOver = answer.items == m_known.mid(m_known.size() - answer.items.size());
        // An empty answer equals the empty tail, so it ends the fetching too.
        if (!isOver)
            take(answer.items);
        m_areAllKnown = isOver || (answer.total && m_known.size() >= *answer.total);
    }
    // The total stays open until all are known, as later pages may hold more matches.
    co_return {m_found.mid((page - 1) * pageSize, pageSize),
               m_areAllKnown ? std::optional(int(m_found.size())) : std::nullopt};
}
