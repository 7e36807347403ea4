#pragma once

#include "store/documents/StoredDocuments.h"

#include <QJsonObject>

/// What goes to the community.
struct Publication {
    /// As the library has it.
    PatternDocument document;
    /// The artwork that changes. Without one, it becomes a new artwork.
    std::optional<qint64> artworkId{};
    /// Named as the server names them.
    QJsonObject fields{};
    /// The document as it shall be seen, see encodeProjectFile.
    QByteArray project{};
    /// The album that it shall lie in, and the one in which it lies already.
    std::optional<qint64> albumId{};
    std::optional<qint64> formerAlbumId{};
};

/// A publication whose answer has not come, or not yet. It tells how to find the artwork among those of its author.
struct PublicationTry {
    Q_GADGET
    /// The latest artwork before.
    FIELD(qint64, latestId)
    /// See pictureHash. Several patterns may have the same name and size.
    FIELD(QString, picture)
    FIELD(QString, title)
    FIELD(int, width)
    FIELD(int, height)
    /// What the document has to remember of it.
    FIELD(DocumentWorkflow, workflow)
    /// The album that it shall lie in.
    FIELD(std::optional<qint64>, albumId)
};
