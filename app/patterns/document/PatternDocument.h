#pragma once

#include "core/record/Record.h"
#include "patterns/cells/LayerCells.h"
#include "patterns/colors/PixelColor.h"
#include "patterns/document/DocumentStages.h"

struct PatternLayer {
    Q_GADGET
    STRICT_FIELDS
    FIELD(QString, id)
    FIELD(QString, name)
    /// Higher layers lie on top.
    FIELD(int, zIndex)
    FIELD(bool, isVisible, true)
    FIELD(bool, isLocked)
    FIELD(double, opacity, 1)
    /// Where the cells lie on the canvas.
    FIELD(int, offsetX)
    FIELD(int, offsetY)
    LayerCells pixels;
};

/// One picture of the animation. A still pattern has one.
struct PatternFrame {
    Q_GADGET
    STRICT_FIELDS
    FIELD(QString, id)
    FIELD(QString, name)
    /// Its place in the animation.
    FIELD_IN("order_index", int, order)
    FIELD(int, delayMs, 100)
    FIELD(std::optional<QString>, thumbnail)
    QList<PatternLayer> layers;
    FIELD(QDateTime, createdAt)
};

/// What the user designs: a canvas of cells, its colours and its frames.
struct PatternDocument {
    Q_GADGET
    STRICT_FIELDS
    FIELD(QString, id)
    FIELD(QString, name)
    FIELD(int, width)
    FIELD(int, height)
    FIELD_IN("color_group", QList<PixelColor>, colors)
    QList<PatternFrame> frames;
    FIELD(QDateTime, createdAt)
    FIELD(QDateTime, updatedAt)
    /// A PNG or an animated GIF in base64.
    FIELD(std::optional<QString>, thumbnail)
    FIELD(std::optional<QString>, cloudSyncId)
    FIELD(std::optional<int>, cloudColorCount)
    FIELD(std::optional<QString>, cloudContentHash)
    /// The id of its folder, or empty.
    FIELD(QString, category)
    /// "cloud" for one whose content is still on the server.
    FIELD(QString, docType, "local")
    FIELD(std::optional<qint64>, artworkId)
    /// The bead brand whose colours the palette holds, and since when.
    FIELD(std::optional<QString>, beadBrandKey)
    FIELD(std::optional<qint64>, paletteAdaptedAt)
    FIELD(DesignStage, designStage)
    FIELD(CraftStage, craftStage)
    FIELD(PublishState, publishState)
    FIELD(DocumentSourceType, sourceType)
    FIELD(std::optional<qint64>, sourceArtworkId)
    FIELD(std::optional<QString>, forkedFromId)
    FIELD(int, revision, 1)
    FIELD(std::optional<int>, publishedRevision)
    /// See DocumentPublication.
    FIELD(std::optional<QString>, publishedPicture)
    /// The bead task that is being built from it.
    FIELD(std::optional<QString>, activeCraftSessionId)
    FIELD(bool, allowRepost, true)

    /// Notes that the palette holds the colours of a bead brand from now on.
    void noteBeads(const QString &brandKey)
    {
        beadBrandKey = brandKey;
        paletteAdaptedAt = QDateTime::currentMSecsSinceEpoch();
    }

    static constexpr int mostColors = 999;
    /// In cells; more comes only from damaged files.
    static constexpr int largestSide = 4096;
    static constexpr bool isPossibleSide(int side) { return side >= 1 && side <= largestSide; }
};
