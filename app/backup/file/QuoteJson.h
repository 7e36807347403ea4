#pragma once

#include <QByteArray>

/// A text in UTF-8 as JSON. It may be long.
QByteArray quoteJson(const QByteArray &text);
