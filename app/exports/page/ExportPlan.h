#pragma once

#include "exports/page/ExportKind.h"
#include "exports/page/PreviewFilm.h"
#include "exports/pictures/PatternPictures.h"
#include "exports/sheet/PatternSheet.h"

/// All that a file is made of, so that it can be made beside the user. Its functions are slow.
struct ExportPlan {
    ExportKind kind;
    ExportOptions options;
    /// Of a sheet.
    SheetDecoration decoration;
    PatternDocument document;
    std::optional<ExportSource> source;

    /// Finds the source in the document, unless it is there or not needed. The other functions want it.
    void readSource();

    /// How the file will look, no larger than a screen needs it. Empty when there is nothing to show.
    QList<PreviewFilm::Picture> preview() const;

    /// Empty when the pattern makes no file.
    QByteArray file(const Progress &progress) const;

private:
    QImage picture(PictureQuality quality) const;
};
