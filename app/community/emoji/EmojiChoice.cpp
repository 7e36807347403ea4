/*
 * Offers emoji by group, by search or by last use. The file "emoji" has one group on each line,
 * and a file for each language has the words of one emoji on each line, in the same order through
 * all groups. shown() lets a search go before the chosen group, and use() keeps the latest ones in
 * the preferences.
 */
#include "EmojiChoice.h"

#include "components/fonts/LanguageFont.h"
#include "components/texts/LanguageController.h"
#include "core/settings/Preferences.h"

#include <QFile>

static constexpr auto latestKey = "recent_emoji";
static constexpr qsizetype mostLatest = 32;

/// The lines of a file that tools/make-emoji has written.
static QStringList linesOf(const QString &name)
{
    QFile file(":/assets/emoji/" + name + ".txt");
    if (!file.open(QFile::ReadOnly))
        qFatal("%s is missing", qPrintable(file.fileName()));
    return QString::fromUtf8(file.readAll()).trimmed().split('\n');
}

static const QList<QStringList> &groups()
{
    static const QList<QStringList> groups = [] {
        QList<QStringList> read;
        for (const QString &line : linesOf("emoji"))
            read += line.split(' ');
        return read;
    }();
    return groups;
}

void EmojiChoice::classBegin()
{
    PageObject::classBegin();
    // Whoever has used none yet starts with the first group of the file instead of an empty page.
    m_group = latest().isEmpty() ? 1 : 0;
}

QFont EmojiChoice::font()
{
    QFont font;
    font.setFamilies(emojiFonts());
    font.setPointSizeF(19);
    return font;
}

QStringList EmojiChoice::latest() const { return shared<Preferences>().texts(latestKey); }

QStringList EmojiChoice::shown() const
{
    if (!m_search.trimmed().isEmpty())
        return found();
    // Group 0 is not in the file, so group 1 is at index 0.
    return m_group == 0 ? latest() : groups()[m_group - 1];
}

QStringList EmojiChoice::found() const
{
    const QString search = m_search.trimmed();
    const QString language = shared<LanguageController>().code();
    QStringList words = linesOf(language);
    if (language != "en") { // which many people search in all the same
        const QStringList english = linesOf("en");
        // Joined by line number, so both files need a line for the same emoji at the same place.
        for (qsizetype i = 0; i < words.size(); ++i)
            words[i] += '|' + english[i];
    }
    QStringList found;
    qsizetype number = 0;
    for (const QStringList &group : groups()) {
        for (const QString &emoji : group) {
            // The bar in front makes the search match only where a word entry begins: in
            // "smile|cat face", "cat" is found and "at" is not. The number goes up for each emoji,
            // found or not, to stay in step with the lines.
            if (('|' + words[number++]).contains('|' + search, Qt::CaseInsensitive))
                found += emoji;
        }
    }
    return found;
}

void EmojiChoice::use(const QString &emoji)
{
    QStringList emojis = latest();
    // Taken out first, so that an emoji used again moves to the front and does not stand there
    // twice.
    emojis.removeAll(emoji);
    emojis.prepend(emoji);
    shared<Preferences>().store(latestKey, emojis.mid(0, mostLatest));
}
