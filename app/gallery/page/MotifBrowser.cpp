#include "MotifBrowser.h"

#include "api/telemetry/RewardEvents.h"

MotifBrowser::MotifBrowser(QObject *parent)
    : PageObject(parent)
{
    for (const PagedList *list : {subjects(), patterns()})
        connect(list, &PagedList::changed, this, &MotifBrowser::counted);
    connect(this, &MotifBrowser::found, this, &MotifBrowser::counted);
}

void MotifBrowser::componentComplete() { shared<RewardEvents>().reportTaskEvent("beginner_open_material"); }

QString MotifBrowser::count() const
{
    const int shown = hasPatterns() ? int(m_found.size()) : m_subjects.rowCount();
    if (!shown)
        return {};
    const QString count = QString::number(shown);
    return isSearching() || m_total <= shown ? count : count + " / " + QString::number(m_total);
}

void MotifBrowser::search(const QString &text)
{
    if (text.trimmed() == m_text)
        return;
    m_text = text.trimmed();
    takePatterns({});
    m_subjects.startOver();
}

void MotifBrowser::takePatterns(const QList<MotifAsset> &patterns)
{
    m_found = patterns;
    m_patterns.startOver();
    emit found();
}

QCoro::Task<ListPage<MotifSubject>> MotifBrowser::find(int page, int pageSize)
{
    auto &atlas = shared<MotifAtlasService>();
    const QPointer self(this);
    if (m_text.isEmpty()) {
        const auto subjects = co_await atlas.fetchSubjectPage(page, pageSize);
        if (self)
            m_total = subjects.total.value_or(0);
        co_return subjects;
    }
    const QString text = m_text;
    const MotifSearchResult result = co_await atlas.searchMotifs(text);
    if (self && text == m_text && result.subjects.isEmpty())
        takePatterns(result.assets);
    co_return {result.subjects, int(result.subjects.size())};
}
