#include "Location.h"

Location Location::parse(const QString &text)
{
    const qsizetype mark = text.indexOf('?');
    return mark < 0 ? Location{text, {}} : Location{text.left(mark), QUrlQuery(text.mid(mark + 1))};
}

QString Location::text() const { return query.isEmpty() ? path : path + '?' + query.toString(QUrl::FullyEncoded); }
