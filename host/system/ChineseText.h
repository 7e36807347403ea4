#pragma once

#include <QString>

/// The text of bytes in GB 18030, as Chinese spreadsheet programs save it; null for other bytes. The toolkit's own
/// decoder is missing on Windows.
QString chineseText(const QByteArray &bytes);
