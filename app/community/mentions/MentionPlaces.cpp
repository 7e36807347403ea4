/*
 * Finds which mention each token in a text means. All three public functions on lists go through
 * findOccurrences(), so they agree on who is named where. Places are not remembered between calls
 * but worked out from the text each time, so that it can be edited freely.
 */
#include "MentionPlaces.h"

namespace {

struct Occurrence {
    /// In the list of mentions.
    qsizetype mention;
    qsizetype start;
    qsizetype length;
};

} // namespace

static QList<Occurrence> findOccurrences(const QList<CommentMention> &mentions, const QString &text)
{
    QStringList tokens;
    for (const CommentMention &mention : mentions)
        tokens += mention.token();
    QHash<QString, qsizetype> latest;
    QList<Occurrence> found;
    for (qsizetype start = 0; start < text.size(); ++start) {
        QString token;
        for (const QString &candidate : tokens) {
            // The longest token that fits wins, so "@Anna" is not taken for "@Ann". An empty token
            // never wins.
            if (candidate.size() > token.size() && QStringView(text).sliced(start).startsWith(candidate))
                token = candidate;
        }
        if (token.isEmpty())
            continue;
        const qsizetype before = latest.value(token, -1);
        // Looks for the next mention with the same token. If 0 and 2 are both "@Ann", the first
        // occurrence goes to 0, the second to 2, and a third finds no more and stays with 2.
        const qsizetype next = tokens.indexOf(token, before + 1);
        latest[token] = next < 0 ? before : next;
        found.append({latest[token], start, token.size()});
        // Goes on behind the token; the loop adds the last one.
        start += token.size() - 1;
    }
    return found;
}

CommentMention mentionOf(const UserSummary &person, const QString &nameless)
{
    // A field shows other blanks as plain ones, and the name would not be found again.
    const QString name = person.displayName().simplified();
    return {.userUuid = person.uuid,
            .publicId = person.publicId,
            .username = person.username,
            .nickname = person.nickname,
            .displayText = '@' + (name.isEmpty() ? nameless : name)};
}

QList<CommentMention> placeMentions(const QList<CommentMention> &mentions, const QString &text)
{
    const QList<Occurrence> occurrences = findOccurrences(mentions, text);
    QList<CommentMention> placed;
    for (qsizetype i = 0; i < mentions.size(); ++i) {
        // Occurrences are in the order of the text, so this is the first place of the mention. The
        // result keeps the order of the mentions.
        const auto first = std::ranges::find(occurrences, i, &Occurrence::mention);
        if (first == occurrences.end())
            continue;
        placed += mentions[i];
        placed.last().start = int(first->start);
        // The end is the place behind the last character: "@Ann" at 3 ends at 7.
        placed.last().end = int(first->start + first->length);
    }
    return placed;
}

QList<CommentMention> stillMentioned(const QList<CommentMention> &mentions, const QString &text)
{
    QSet<qsizetype> named;
    for (const Occurrence &occurrence : findOccurrences(mentions, text))
        named += occurrence.mention;
    QList<CommentMention> left;
    for (qsizetype i = 0; i < mentions.size(); ++i) {
        if (named.contains(i))
            left += mentions[i];
    }
    return left;
}

QString withoutMention(const QList<CommentMention> &mentions, qsizetype place, QString text)
{
    const QList<Occurrence> occurrences = findOccurrences(mentions, text);
    // From the back, so that what is removed does not shift the places still to come.
    for (auto occurrence = occurrences.rbegin(); occurrence != occurrences.rend(); ++occurrence) {
        if (occurrence->mention != place)
            continue;
        // One blank behind the name goes too: "Hi @Ann there" becomes "Hi there", not one with two
        // blanks.
        const bool hasBlank = text.mid(occurrence->start + occurrence->length, 1) == " ";
        text.remove(occurrence->start, occurrence->length + hasBlank);
    }
    return text;
}
