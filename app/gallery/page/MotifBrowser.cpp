/*
 * Keeps the paged list of all subjects beside the result of the latest search. search() clears the
 * old result and asks the service, and take() stores an answer and restarts both lists of hits,
 * which read from m_found. Either source can change the count, so both lead to counted.
 */
#include "MotifBrowser.h"

#include "api/telemetry/RewardEvents.h"

MotifBrowser::MotifBrowser(QObject *parent)
    : PageObject(parent)
{
    connect(subjects(), &PagedList::changed, this, &MotifBrowser::counted);
    connect(this, &MotifBrowser::found, this, &MotifBrowser::counted);
}

void MotifBrowser::componentComplete() { shared<RewardEvents>().reportTaskEvent("beginner_open_material"); }

QString MotifBrowser::count() const
{
    if (hasSubjects() || hasPatterns())
        return QString::number(hasSubjects() ? m_found.subjects.size() : m_found.assets.size());
    const int shown = m_subjects.rowCount();
    if (!shown)
        return {};
    const QString count = QString::number(shown);
    // With 60 rows loaded of 240 this gives "60 / 240"; once all are loaded, or the total is
    // unknown and thus 0, just the number.
    return m_total <= shown ? count : count + " / " + QString::number(m_total);
}

void MotifBrowser::search(const QString &text)
{
    // The same text is searched again only after a failure.
    if (text.trimmed() == m_text && searching->failure().isEmpty())
        return;
    m_text = text.trimmed();
    take({});
    if (m_text.isEmpty())
        return;
    searching->runEach([this, text = m_text] { return shared<MotifAtlasService>().searchMotifs(text); },
                       [this, text = m_text](const MotifSearchResult &result) {
                           // An answer to an earlier text may come late and must not replace the
                           // newer search.
                           if (text == m_text)
                               take(result);
                       });
}

void MotifBrowser::take(const MotifSearchResult &result)
{
    m_found = result;
    // Subjects win: patterns are kept only when no subject was found.
    if (hasSubjects())
        m_found.assets.clear();
    m_foundSubjects.startOver();
    m_foundPatterns.startOver();
    emit found();
}

QCoro::Task<ListPage<MotifSubject>> MotifBrowser::fetchSubjects(int page, int pageSize)
{
    const QPointer self(this);
    const auto subjects = co_await shared<MotifAtlasService>().fetchSubjectPage(page, pageSize);
    // The total is set before the page is handed on, so it is there when the list reports its
    // change.
    if (self)
        m_total = subjects.total.value_or(0);
    co_return subjects;
}
