#pragma once

#include "api/address/Endpoint.h"

#include <QList>

/// Keys and values in the order in which they are sent: {{"page", 2}, {"pageSize", 20}}. Empty variants are left out.
using Query = QList<std::pair<QString, QVariant>>;

/// A text for a query, which is left out when it is empty.
inline QVariant unlessEmpty(const QString &text) { return text.isEmpty() ? QVariant() : QVariant(text); }

QString buildRequestPath(const RequestPath &path, const Query &query = {});
