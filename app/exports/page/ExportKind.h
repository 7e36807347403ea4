#pragma once

#include "core/record/Record.h"

#include <span>

/// What the user can choose for a picture or an animation. A kind of export offers those that it names.
struct ExportOptions {
    Q_GADGET
    STRICT_FIELDS
    /// On a side of each cell.
    FIELD(int, pixelSize, 10)
    FIELD(double, blur, 12)
    FIELD(int, frameThemeIndex)
    FIELD(bool, loop, true)
};

/// What a pattern can be exported as, such as a poster with a frame.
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

/// The kinds between which one page lets the user choose, as between the posters.
struct ExportGroup {
    /// Names the page in its address, and stands in the names of the files that it makes.
    QString tag;
    QString titleKey;
    QList<ExportKind> kinds;
};

/// That of the pictures, if there is none with this tag.
const ExportGroup &exportGroup(const QString &tag);

/// As preferences keep them.
QJsonObject writeOptions(const ExportKind &kind, const ExportOptions &options);
/// Throws RecordError at the first value of a wrong kind; what came before it stays.
void readOptions(const ExportKind &kind, const QJsonObject &json, ExportOptions &options);
