/*
 * Picks the text that stands for a mentioned person: display text, else "@" and a name.
 */
#include "CommentMention.h"

QString CommentMention::token() const
{
    if (const QString text = displayText.value_or("").trimmed(); !text.isEmpty())
        return text;
    for (const QString &name : {nickname, username, userUuid}) {
        if (!name.trimmed().isEmpty())
            return '@' + name.trimmed();
    }
    return {};
}
