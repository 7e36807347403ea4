#pragma once

#include "exports/sheet/SheetStyle.h"

#include <QImage>

class LanguageController;

/// What a pattern sheet shows besides the pattern.
struct SheetDecoration {
    BlueprintExportSettings style;
    /// Of all texts; empty for the program's own.
    QString fontFamily;
    /// Above the legend, where the style has no title for it.
    QString legendTitle;
    /// How many beads there are, with "{count}" for the number.
    QString legendTotal;
    QString legendTotalForOne;
    /// At the foot, unless the user has a watermark of his own.
    QString programName;
    QString slogan;
    /// Stands in such a watermark without a name.
    QString unnamedMaker;
    /// In place of the program's sign; may be missing.
    QImage avatar;
};

/// With the texts that every sheet has.
SheetDecoration decorationFor(const BlueprintExportSettings &style, const LanguageController &language);
