/*
 * Takes the first http or https address out of free text, and judges the whole text by it.
 */
#include "SourceLink.h"

#include <QRegularExpression>
#include <QUrl>

QString SourceLink::linkIn(const QString &text)
{
    static const QRegularExpression address(R"(https?://[A-Za-z0-9\-._~:/?#\[\]@!$&'()*+,;=%]+)",
                                            QRegularExpression::CaseInsensitiveOption);
    // The pattern admits these too, though they may belong to the sentence: an address copied with
    // "b)." at its end loses both the stop and the bracket.
    static const QString ends = ")]}>.,!?;:'\"";
    QString link = address.match(text).captured();
    while (!link.isEmpty() && ends.contains(link.back()))
        link.chop(1);
    return link;
}

bool SourceLink::isValid(const QString &text)
{
    constexpr qsizetype longest = 500;
    if (text.trimmed().isEmpty())
        return true;
    const QString link = linkIn(text);
    return !link.isEmpty() && link.size() <= longest && !QUrl(link, QUrl::StrictMode).host().isEmpty();
}
