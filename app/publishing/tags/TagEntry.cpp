/*
 * Turns typed or pasted text into a list of short tags and suggests existing ones. Each change of
 * the text goes through setText, which adds finished words at once and leaves the last one in the
 * line. That word starts a pause, after which search fills the suggestions.
 */
#include "TagEntry.h"

#include <QRegularExpression>

TagEntry::TagEntry(QObject *parent)
    : Form({choiceValue("tags", QStringList()), textValue("text")}, parent)
{
    m_pause.setSingleShot(true);
    m_pause.setInterval(300);
    connect(&m_pause, &QTimer::timeout, this, &TagEntry::search);
}

QString TagEntry::allowed(const QString &text)
{
    static const QRegularExpression others("[^\\x{4e00}-\\x{9fff}\\x{3400}-\\x{4dbf}a-zA-Z0-9 ]");
    return QString(text).remove(others);
}

void TagEntry::setText(const QString &text)
{
    if (text == this->text())
        return;
    // What is pasted may have several words.
    const qsizetype space = text.lastIndexOf(' ');
    // "red blue gr" has its last space at 8, so red and blue are added and "gr" stays.
    for (const QString &whole : text.left(space + 1).split(' ', Qt::SkipEmptyParts))
        add(whole);
    const QString rest = text.mid(space + 1);
    if (!rest.isEmpty()) {
        m_isSuggesting = true;
        m_wanted = rest;
        // Starting again restarts the 300 ms, so quick typing leads to one search.
        m_pause.start();
    } else if (space < 0) {
        m_isSuggesting = false;
    }
    set("text", rest);
}

void TagEntry::add(const QString &tag)
{
    // Cleans before it cuts, so that characters which are dropped do not count towards the length.
    const QString cleaned = allowed(tag).remove(' ').left(longest());
    if (!cleaned.isEmpty() && !tags().contains(cleaned) && tags().size() < most())
        set("tags", tags() << cleaned);
    set("text", QString());
}

void TagEntry::remove(int index)
{
    QStringList left = tags();
    if (index < 0 || index >= left.size()) // a second press came before the view knew
        return;
    left.removeAt(index);
    set("tags", left);
}

QVariantList TagEntry::suggestions() const
{
    QVariantList fitting;
    for (const ArtworkTag &tag : m_found) {
        // After a pick the text is empty, which every name contains, so the other tags found
        // remain.
        if (!tags().contains(tag.tagName) && tag.tagName.contains(text().trimmed(), Qt::CaseInsensitive))
            fitting += QVariant::fromValue(tag);
    }
    return fitting;
}

QCoro::Task<QVariant> TagEntry::send()
{
    // The last word counts even without a space after it.
    add(text());
    co_return tags();
}

void TagEntry::search()
{
    searching->runEach([this] { return shared<Tags>().search(10, m_wanted); },
                       [this, wanted = m_wanted](const QList<ArtworkTag> &found) {
                           if (wanted != m_wanted) // the user has gone on writing
                               return;
                           m_found = found;
                           emit changed();
                       });
}
