#include "Enumeration.h"

#include "core/record/Names.h"

QStringList splitNames(const char *names)
{
    QStringList result;
    for (const QString &name : QString::fromLatin1(names).split(','))
        result += name.trimmed().remove('_');
    return result;
}

int indexOfName(const QStringList &names, const QString &name)
{
    const auto match =
        std::ranges::find_if(names, [&](const QString &known) { return known == name || snakeCase(known) == name; });
    return match == names.end() ? -1 : int(match - names.begin());
}
