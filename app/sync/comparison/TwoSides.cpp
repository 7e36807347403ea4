/*
 * Sets a document here against a version of it from the cloud, part by part, with the version both
 * had last as the measure. twoSides gathers the three sets of parts as comparable texts,
 * needChoice finds out whether the user must be asked, and joined merges them where he need not
 * be.
 */
#include "TwoSides.h"

#include "store/documents/DocumentList.h"
#include "store/sync/KnownVersions.h"
#include "sync/comparison/DocumentDrawing.h"
#include "sync/documents/PlacedContent.h"

bool TwoSides::isToldByCloud(DocumentPart part) const
{
    // An empty drawing from the cloud tells nothing, so it neither causes a question nor replaces
    // the drawing here.
    return part != DocumentPart::artwork && (part != DocumentPart::drawing || !cloud[part].isEmpty());
}

bool TwoSides::needChoice() const
{
    // With the common name A, B here and C there are at odds, while B here and A there are a
    // change on one side only. Without a common version, each difference counts.
    const auto areAtOdds = [this](DocumentPart part) {
        return here[part] != cloud[part] && isToldByCloud(part)
            && (!common || (here[part] != common->value(part) && cloud[part] != common->value(part)));
    };
    return areAtOdds(DocumentPart::name) || areAtOdds(DocumentPart::drawing);
}

TwoSides::Parts TwoSides::joined() const
{
    // Starts from this side and takes the cloud's part only where nothing changed here since the
    // common version. If both changed a part, or no common version is known, this side's stays.
    Parts joined = here;
    for (auto part = joined.begin(); part != joined.end(); ++part) {
        if (common && *part == common->value(part.key()) && isToldByCloud(part.key()))
            *part = cloud[part.key()];
    }
    return joined;
}

/// Takes a KnownVersion or a DocumentSummary.
template <class Document>
static TwoSides::Parts partsOf(const Document &document, const QString &folder, const QString &drawing)
{
    return {{DocumentPart::name, document.name},
            {DocumentPart::folder, folder},
            {DocumentPart::designStage, nameOf(document.designStage)},
            {DocumentPart::drawing, drawing},
            {DocumentPart::artwork, QString::number(document.artworkId.value_or(0))}};
}

std::optional<TwoSides> twoSides(Connection &connection, const SyncEntityState &state, const QString &cloudHash)
{
    const auto cloud = knownVersion(connection, state.syncId, cloudHash);
    const QList<DocumentSummary> present = summariesOf(connection, {state.entityId});
    if (!cloud || present.isEmpty())
        return std::nullopt;
    // The cloud names folders by sync id, so the id is turned into the local folder before it is
    // compared with the category here.
    const auto inCloud = [&](const KnownVersion &version) {
        return partsOf(version, localFolder(connection, version.folderSyncId), version.drawing);
    };
    const DocumentSummary &here = present.first();
    const auto common = commonVersion(connection, state, *cloud);
    return TwoSides{partsOf(here, here.category, documentDrawing(connection, here)), inCloud(*cloud),
                    common ? std::optional(inCloud(*common)) : std::nullopt};
}
