#include "TableFiles.h"

#include "beads/files/TableText.h"
#include "beads/files/Workbook.h"
#include "core/tasks/InBackground.h"

#include <QRegularExpression>
#include <QStringDecoder>

/// Chinese letters are mostly pairs of bytes above ASCII, while the umlauts of an old European file mostly stand alone.
static bool mayBeChinese(const QString &bytes)
{
    static const QRegularExpression letters(R"([\x80-\xFF]+)");
    int pairs = 0;
    for (auto runs = letters.globalMatch(bytes); runs.hasNext();)
        pairs += runs.next().capturedLength() % 2 == 0 ? 1 : -1;
    return pairs >= 0;
}

QCoro::Task<Table> TableFiles::read(QByteArray file) const
{
    return inBackground([file, chineseText = chineseText] {
        if (isWorkbook(file))
            return tableOfWorkbook(file);
        const auto marked = QStringConverter::encodingForData(file);
        QStringDecoder decoder(marked.value_or(QStringConverter::Utf8));
        const QString text = decoder(file);
        if (text.contains(QChar::Null))
            return Table(); // a damaged workbook, or no text at all
        if (marked || !decoder.hasError())
            return tableOfText(text);
        const QString letters = QString::fromLatin1(file);
        const QString chinese = mayBeChinese(letters) ? chineseText(file) : QString();
        return tableOfText(chinese.isNull() ? letters : chinese);
    });
}
