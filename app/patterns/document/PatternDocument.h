#pragma once

#include "patterns/cells/LayerCells.h"
#include "patterns/document/DocumentStages.h"

#include <QDateTime>
#include <optional>

/// One colour of a document's palette.
struct PixelColor {
    /// What cells name it by.
    QString code;
    /// "#RRGGBB".
    QString color;

    bool operator==(const PixelColor &other) const
    {
        return code == other.code && color.compare(other.color, Qt::CaseInsensitive) == 0;
    }
};

struct PatternLayer {
    QString id;
    QString name;
    /// Higher layers lie on top.
    int zIndex = 0;
    bool isVisible = true;
    bool isLocked = false;
    double opacity = 1;
    /// Where the cells lie on the canvas.
    int offsetX = 0;
    int offsetY = 0;
    LayerCells pixels;
};

/// One picture of the animation. A still pattern has one.
struct PatternFrame {
    QString id;
    QString name;
    /// Its place in the animation.
    int order = 0;
    int delayMs = 100;
    std::optional<QString> thumbnail;
    QList<PatternLayer> layers;
    QDateTime createdAt;
};

/// What the user designs: a canvas of cells, its colours and its frames.
struct PatternDocument {
    static constexpr int mostColors = 999;
    /// In cells; more comes only from damaged files.
    static constexpr int largestSide = 4096;

    QString id;
    QString name;
    int width = 0;
    int height = 0;
    QList<PixelColor> colors;
    QList<PatternFrame> frames;
    QDateTime createdAt;
    QDateTime updatedAt;
    /// A PNG or an animated GIF in base64.
    std::optional<QString> thumbnail;
    std::optional<QString> cloudSyncId;
    std::optional<int> cloudColorCount;
    std::optional<QString> cloudContentHash;
    /// The id of its folder, or empty.
    QString category;
    /// "cloud" for one whose content is still on the server.
    QString docType = "local";
    std::optional<qint64> artworkId;
    /// The bead brand whose colours the palette holds, and since when.
    std::optional<QString> beadBrandKey;
    std::optional<qint64> paletteAdaptedAt;
    DesignStage designStage = DesignStage::draft;
    CraftStage craftStage = CraftStage::none;
    PublishState publishState = PublishState::local;
    DocumentSourceType sourceType = DocumentSourceType::original;
    std::optional<qint64> sourceArtworkId;
    std::optional<QString> forkedFromId;
    int revision = 1;
    std::optional<int> publishedRevision;
    /// The bead task that is being built from it.
    std::optional<QString> activeCraftSessionId;
    bool allowRepost = true;

    static constexpr bool isPossibleSide(int side) { return side >= 1 && side <= largestSide; }
};
