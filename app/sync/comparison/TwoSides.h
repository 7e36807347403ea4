#pragma once

#include "core/record/Enumeration.h"
#include "store/sync/SyncEntityState.h"

#include <QMap>

class Connection;

/// What can change in a document without the rest.
ENUMERATION(DocumentPart, name, folder, designStage, drawing, artwork)

/// A document that has changed here and in the cloud.
struct TwoSides {
    using Parts = QMap<DocumentPart, QString>;

    Parts here;
    Parts cloud;
    /// What both had last, if that is known.
    std::optional<Parts> common;

    /// Whether one of them would lose something. Where a document lies, and whether it is finished, is for this
    /// computer to say, without a question.
    bool needChoice() const;
    /// With the changes of both. The document here knows its artwork already, see learnPublication.
    Parts joined() const;

private:
    bool isToldByCloud(DocumentPart part) const;
};

/// Nothing when nobody has looked at this version of the cloud yet.
std::optional<TwoSides> twoSides(Connection &connection, const SyncEntityState &state, const QString &cloudHash);
