#pragma once

#include "core/record/Record.h"
#include "patterns/document/DocumentStages.h"

/// What lists show of a document, without its cells, its palette and its picture.
struct DocumentSummary {
    Q_GADGET
    FIELD(QString, id)
    FIELD(QString, name)
    FIELD(int, width)
    FIELD(int, height)
    /// Both times are in UTC.
    FIELD(QDateTime, createdAt)
    FIELD(QDateTime, updatedAt)
    /// The id of its folder, or empty.
    FIELD(QString, category)
    /// "cloud" for one whose content is still on the server.
    FIELD(QString, docType)
    FIELD(std::optional<qint64>, artworkId)
    FIELD(std::optional<QString>, beadBrandKey)
    FIELD(std::optional<int>, cloudColorCount)
    FIELD(DesignStage, designStage)
    FIELD(PublishState, publishState)
    FIELD(DocumentSourceType, sourceType)
    FIELD(int, revision)
    FIELD(std::optional<int>, publishedRevision)
    FIELD(std::optional<QString>, publishedPicture)
    FIELD(bool, allowRepost, true)

    bool operator==(const DocumentSummary &) const = default;
};
