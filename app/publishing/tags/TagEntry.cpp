#include "TagEntry.h"

#include "core/tasks/Attempt.h"

#include <QRegularExpression>

TagEntry::TagEntry(QObject *parent)
    : PageObject(parent)
{
    m_pause.setSingleShot(true);
    m_pause.setInterval(300);
    connect(&m_pause, &QTimer::timeout, this, [this] { runAlone(attempt(search())); });
}

QString TagEntry::allowed(const QString &text)
{
    static const QRegularExpression others("[^\\x{4e00}-\\x{9fff}\\x{3400}-\\x{4dbf}a-zA-Z0-9 ]");
    return QString(text).remove(others);
}

void TagEntry::setText(const QString &text)
{
    if (text == m_text)
        return;
    // What is pasted may have several words.
    const qsizetype space = text.lastIndexOf(' ');
    for (const QString &word : text.left(space + 1).split(' ', Qt::SkipEmptyParts))
        add(word);
    m_text = text.mid(space + 1);
    if (!m_text.isEmpty())
        m_pause.start();
    emit changed();
}

void TagEntry::add(const QString &tag)
{
    const QString cleaned = allowed(tag).remove(' ').left(longest());
    if (!cleaned.isEmpty() && !m_tags.contains(cleaned) && m_tags.size() < most())
        m_tags += cleaned;
    m_text.clear();
    emit changed();
}

void TagEntry::remove(int index)
{
    if (index < 0 || index >= m_tags.size()) // a second press came before the view knew
        return;
    m_tags.removeAt(index);
    emit changed();
}

QVariantList TagEntry::suggestions() const
{
    QVariantList fitting;
    for (const ArtworkTag &tag : m_found) {
        if (!m_tags.contains(tag.tagName) && tag.tagName.contains(m_text.trimmed(), Qt::CaseInsensitive))
            fitting += QVariant::fromValue(tag);
    }
    return fitting;
}

QCoro::Task<> TagEntry::search()
{
    const QPointer self(this);
    const QString wanted = m_text.trimmed();
    const QList<ArtworkTag> found = co_await shared<Tags>().search(10, wanted);
    if (!self || wanted != m_text.trimmed()) // the user has gone on writing
        co_return;
    m_found = found;
    emit changed();
}
