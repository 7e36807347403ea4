/*
 * Writes the HTML from left to right: escaped text, then a link, and so on up to the rest.
 * Mentions without a start or end get no link.
 */
#include "MentionMarkup.h"

/// Blanks in a row and line breaks would be lost.
static QString escaped(QStringView text)
{
    // Escaping comes first, or the signs of the blanks and breaks added here would be escaped too.
    return text.toString().toHtmlEscaped().replace("  ", " &nbsp;").replace("\n", "<br>");
}

QString MentionMarkup::write(const Comment &comment) const
{
    QList<std::pair<CommentMention, qsizetype>> mentions;
    for (qsizetype i = 0; i < comment.mentions.size(); ++i) {
        // The place is kept beside the mention, because sorting loses it and the link is called by
        // it.
        if (comment.mentions[i].start && comment.mentions[i].end)
            mentions += {comment.mentions[i], i};
    }
    std::ranges::stable_sort(mentions, {}, [](const auto &mention) { return *mention.first.start; });

    const QStringView text = comment.content;
    QString written;
    qsizetype done = 0;
    for (const auto &[mention, place] : std::as_const(mentions)) {
        const qsizetype start = *mention.start;
        const qsizetype end = *mention.end;
        // With mentions at 0 to 4 and 2 to 6, the second starts before 4 and is left out. Its text
        // stays as plain text.
        if (start < done || start >= end || end > text.size()) // it lies in another one, or nowhere
            continue;
        written += escaped(text.sliced(done, start - done))
            + QString("<a href=\"%1\">%2</a>").arg(QString::number(place), escaped(text.sliced(start, end - start)));
        done = end;
    }
    return written + escaped(text.sliced(done));
}
