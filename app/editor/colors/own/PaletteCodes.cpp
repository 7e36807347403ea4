/*
 * Makes and checks short colour codes without keeping any state: what a code may clash with comes
 * from the palette that the caller passes in.
 */
#include "PaletteCodes.h"

#include <QRandomGenerator>
#include <QRegularExpression>
#include <QSet>

static QSet<QString> codesOf(const QVariantList &palette)
{
    QSet<QString> codes;
    for (const QVariant &entry : palette)
        codes += entry.toMap()["code"].toString();
    return codes;
}

/// One letter and two digits.
static QString codeAt(int letter, int number)
{
    return QString("%1%2").arg(QChar('A' + letter % 26)).arg(number, 2, 10, QChar('0'));
}

QString PaletteCodes::normalized(const QString &text)
{
    static const QRegularExpression others("[^A-Za-z0-9]");
    // Filters before it cuts, so that signs do not use up the length: "a-1b2" becomes "A1B".
    return QString(text).remove(others).toUpper().left(3);
}

QString PaletteCodes::random()
{
    QRandomGenerator &chance = *QRandomGenerator::global();
    // Does not look at any palette, so the code may be taken already; unlike nextFree() it can
    // also end in 00.
    return codeAt(chance.bounded(26), chance.bounded(100));
}

QString PaletteCodes::nextFree(const QVariantList &palette)
{
    const QSet<QString> taken = codesOf(palette);
    for (int i = 0; i < 26 * 99; ++i) {
        // Each letter has 99 numbers: i = 98 gives C99, i = 99 gives D01, and after Z99 the letter
        // wraps round to A01.
        if (const QString code = codeAt('C' - 'A' + i / 99, 1 + i % 99); !taken.contains(code))
            return code;
    }
    return "C01"; // the palette of a pattern never gets that large
}

QString PaletteCodes::faultOf(const QString &code, const QVariantList &palette)
{
    static const QRegularExpression allowed("^[A-Za-z0-9]*$");
    if (!allowed.match(code).hasMatch())
        return "editorPaletteCodeAlnumOnly";
    // An empty code has no fault here, even if the palette has an entry without a code.
    return !code.isEmpty() && codesOf(palette).contains(code) ? "editorPaletteCodeAlreadyExists" : QString();
}
