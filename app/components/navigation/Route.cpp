#include "Route.h"

#include "core/text/PlainText.h"

#include <QStringList>

RouteValues::RouteValues(Location location, QVariantMap pathValues)
    : m_location(std::move(location))
    , m_pathValues(std::move(pathValues))
{
}

QString RouteValues::text(const QString &name) const
{
    const auto value = m_pathValues.constFind(name);
    return value != m_pathValues.cend() ? value->toString() : m_location.query.queryItemValue(name, QUrl::FullyDecoded);
}

std::optional<qint64> RouteValues::integer(const QString &name) const
{
    bool isInteger = false;
    const qint64 value = text(name).toLongLong(&isInteger);
    return isInteger ? std::optional(value) : std::nullopt;
}

qint64 RouteValues::requiredInteger(const QString &name) const
{
    if (const auto value = integer(name))
        return *value;
    throw RouteError(name + " is no whole number");
}

std::optional<QVariantMap> Route::match(const QString &location) const
{
    const QStringList pattern = path.split('/');
    const QStringList parts = location.split('/');
    if (pattern.size() != parts.size())
        return std::nullopt;
    QVariantMap values;
    for (qsizetype i = 0; i < pattern.size(); ++i) {
        if (pattern[i].startsWith(':') && !parts[i].isEmpty())
            values.insert(pattern[i].mid(1), QUrl::fromPercentEncoding(parts[i].toUtf8()));
        else if (pattern[i] != parts[i])
            return std::nullopt;
    }
    return values;
}

Location Route::locate(const QVariantMap &values, const QVariant &attached) const
{
    QStringList parts = path.split('/');
    QVariantMap rest = values;
    for (QString &part : parts) {
        if (part.startsWith(':'))
            part = QString::fromUtf8(QUrl::toPercentEncoding(plainText(rest.take(part.mid(1)))));
    }
    QUrlQuery query;
    for (auto value = rest.cbegin(); value != rest.cend(); ++value)
        query.addQueryItem(value.key(), QString::fromUtf8(QUrl::toPercentEncoding(plainText(*value))));
    return {parts.join('/'), query, attached};
}
