#pragma once

#include "core/record/Record.h"

#include <span>

/// What the user can choose for a picture or an animation. Each kind of export has some of it.
struct ExportOptions {
    Q_GADGET
    STRICT_FIELDS
    /// On a side of each cell.
    FIELD(int, pixelSize, 10)
    FIELD(double, blur, 12)
    FIELD(int, frameThemeIndex)
    FIELD(bool, loop, true)
};

/// One sort of file that a pattern can become.
struct ExportKind {
    enum Sort { animation, originalImage, blurPoster, framePoster, blueprint };

    Sort sort;
    /// Also names its options in the preferences.
    QString id;
    QString labelKey;
    /// The names of its options.
    QStringList options;
    int usualPixelSize = 10;
    int largestPixelSize = 50;

    QString extension() const { return sort == animation ? "gif" : "png"; }
};

/// The kinds between which one page lets the user choose.
struct ExportGroup {
    /// A part of the names of its files, too.
    QString tag;
    QString titleKey;
    QList<ExportKind> kinds;
};

/// Nothing but the group of pictures for a tag that there is not.
const ExportGroup &exportGroup(const QString &tag);

/// As preferences keep them.
QJsonObject writeOptions(const ExportKind &kind, const ExportOptions &options);
/// Throws RecordError at the first value of a wrong kind; what came before it stays.
void readOptions(const ExportKind &kind, const QJsonObject &json, ExportOptions &options);
