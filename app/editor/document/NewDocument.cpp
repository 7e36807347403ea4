/*
 * Makes documents that the editor can draw on. newDocument fills in name, size, colours and times,
 * then passes through readyToDraw, which also completes existing documents that lack a frame or a
 * layer.
 */
#include "NewDocument.h"

#include "components/texts/LanguageController.h"
#include "components/texts/PatternNames.h"
#include "patterns/document/DocumentIds.h"

#include <QRandomGenerator>

QString nameOfToday(const LanguageController &language)
{
    // Four hexadecimal digits, padded with zeros: 2748 becomes "0abc" and, in capitals below,
    // "0ABC".
    const QString number = QString("%1").arg(QRandomGenerator::global()->bounded(0x10000), 4, 16, QChar('0'));
    return language.translate("canvasDefaultName") + QDate::currentDate().toString("_yyyyMMdd") + number.toUpper();
}

PatternDocument newDocument(const QString &name, QSize size, const QList<PixelColor> &colors,
                            const LanguageController &language)
{
    PatternDocument document;
    document.name = name;
    document.width = size.width();
    document.height = size.height();
    // QList::first must not be asked for more than the list has, hence the smaller number; colours
    // beyond the limit are dropped.
    document.colors = colors.first(std::min<qsizetype>(colors.size(), PatternDocument::mostColors));
    document.createdAt = document.updatedAt = QDateTime::currentDateTime();
    return readyToDraw(document, language);
}

PatternDocument readyToDraw(PatternDocument document, const LanguageController &language)
{
    const ConvertedNames usual = patternNames(language, document.name);
    if (document.frames.isEmpty()) {
        PatternFrame frame;
        frame.name = usual.frame;
        frame.createdAt = QDateTime::currentDateTime();
        document.frames += frame;
    }
    // Comes after the frame is ensured, so first() is valid and a frame just added gets its layer,
    // too.
    if (document.frames.first().layers.isEmpty()) {
        PatternLayer layer;
        layer.name = usual.layer;
        document.frames.first().layers += layer;
    }
    // Comes last because the frame and the layer added above were given no ids.
    return mendIds(document);
}
