/*
 * Turns a plan into a preview or into the bytes of a file. Pictures are drawn from the source, so
 * readSource has to run first; animations go past it and read the frames of the document. Preview
 * and file share picture() and differ there by the quality they ask for.
 */
#include "ExportPlan.h"

#include "core/tasks/Logged.h"
#include "exports/animation/AnimationFile.h"
#include "patterns/rendering/FramePicture.h"

void ExportPlan::readSource()
{
    // A source that came with the plan is kept, which spares the search when an earlier preview
    // has found it.
    if (!source && kind.sort != ExportKind::animation)
        source = exportSourceOf(document);
}

// Needs the source: preview() and file() return before they get here without one.
QImage ExportPlan::picture(PictureQuality quality) const
{
    switch (kind.sort) {
    case ExportKind::blurPoster:
        return renderBlurPoster(*source, options.pixelSize, options.blur, quality);
    case ExportKind::framePoster:
        return renderFramePoster(*source, options.pixelSize, options.frameThemeIndex, quality);
    case ExportKind::blueprint: {
        SheetDecoration wanted = decoration;
        // Only the file takes the copy for output; the preview shows the style as it was chosen.
        if (quality == PictureQuality::file)
            wanted.style = copyForOutput(wanted.style);
        return renderPatternSheet(wanted.style.flipHorizontal ? mirrored(*source) : *source, wanted);
    }
    default:
        return renderOriginalImage(*source, options.pixelSize, quality);
    }
}

/// A frame of an animation with a pixel for each cell: the view enlarges it.
static QList<PreviewFilm::Picture> filmOf(const PatternDocument &document)
{
    QList<PreviewFilm::Picture> film;
    for (const PatternFrame &frame : document.frames) {
        if (!frame.layers.isEmpty())
            film += {renderFrameImage({document.width, document.height}, document.colors, frame.layers), frame.delayMs};
    }
    return film;
}

QList<PreviewFilm::Picture> ExportPlan::preview() const
{
    if (kind.sort == ExportKind::animation)
        return filmOf(document);
    if (!source)
        return {};
    return {{picture(PictureQuality::preview)}};
}

QByteArray ExportPlan::file(const Progress &progress) const
{
    if (kind.sort == ExportKind::animation)
        return logged("GIF导出错误:", [&] {
            return writeAnimation(document, {options.pixelSize, options.loop}, progress);
        });
    if (!source)
        return {};
    const QImage whole = picture(PictureQuality::file);
    // Drawing reports nothing while it runs, so progress jumps to one half when the picture is
    // there.
    progress.reach(0.5);
    return writePng(whole, progress);
}
