#pragma once

#include <QVariant>

/// A value as people write it. QML hands every number over as a fraction, and QVariant would write 100000 as "1e+05".
QString plainText(const QVariant &value);
