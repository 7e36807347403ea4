#pragma once

#include <QString>

/// An address as somebody typed it, without the blanks around it. Fails with a Failure when it cannot be one.
QString checkedEmail(const QString &typed);
