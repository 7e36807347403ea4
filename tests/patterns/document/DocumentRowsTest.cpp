/*
 * Checks how documents, frames and layers turn into database rows and back. Filled objects are
 * written, read and written again, and the two rows have to be equal. Rows made from oldRow with
 * some columns changed then show which gaps are filled with defaults and which values are refused
 * with a RecordError.
 */
#include "patterns/document/DocumentRows.h"

#include "core/record/RecordFields.h"

#include <gtest/gtest.h>

// The odd 123 milliseconds would reveal a time that was cut to whole seconds.
static const QDateTime moment = QDateTime::fromMSecsSinceEpoch(1'700'000'000'123);

// A row without the columns for stages, publication and revision, so reading it shows their
// defaults. Its category is NULL, which differs from an empty text.
static const QVariantMap oldRow{{"id", "d1"},        {"name", "Cat"},         {"width", 32},
                                {"height", 16LL},    {"created_at", 1000LL},  {"updated_at", 2000LL},
                                {"color_group", ""}, {"category", QVariant()}};

// Replaces or adds the given columns. The row is taken by value, so oldRow stays the same for the
// next case.
static QVariantMap with(QVariantMap row, const QVariantMap &changes)
{
    row.insert(changes);
    return row;
}

TEST(DocumentRows, KeepEveryValue)
{
    PatternDocument document{.id = "d1", .name = "猫", .width = 40, .height = 30, .colors = {{"A1", "#FF0000"}}};
    document.createdAt = moment;
    document.updatedAt = moment.addSecs(1);
    document.thumbnail = "iVBO";
    document.cloudSyncId = "sync";
    document.cloudColorCount = 3;
    document.cloudContentHash = "hash";
    document.category = "folder";
    document.docType = "cloud";
    document.artworkId = 1LL << 40;
    document.beadBrandKey = "brand";
    document.paletteAdaptedAt = 7;
    document.designStage = DesignStage::done;
    document.craftStage = CraftStage::doing;
    document.publishState = PublishState::takenDown;
    document.sourceType = DocumentSourceType::motifAtlas;
    document.sourceArtworkId = 8;
    document.forkedFromId = "d0";
    document.revision = 5;
    document.publishedRevision = 4;
    document.activeCraftSessionId = "task";
    document.allowRepost = false;

    // Comparing rows rather than documents needs no equality of documents. The texts and numbers
    // checked one by one pin the stored form, which a mistake made alike in both directions would
    // otherwise slip past.
    const QVariantMap row = documentToRow(document);
    EXPECT_EQ(row["publish_state"], "taken_down");
    EXPECT_EQ(row["color_group"], R"([{"code":"A1","color":"#FF0000"}])");
    EXPECT_EQ(row["updated_at"], 1'700'000'001'123LL);
    EXPECT_EQ(documentToRow(readDocumentRow(row)), row);
    EXPECT_EQ(documentToRow(readDocumentRow(oldRow))["thumbnail"], QVariant());

    const PatternFrame frame{
        .id = "f1", .name = "1", .order = 2, .delayMs = 40, .thumbnail = "R0lG", .createdAt = moment};
    // A frame doesn't know its document, so the id of the parent is handed in and has to be given
    // again for the second writing.
    const QVariantMap frameRow = frameToRow(frame, "d1");
    EXPECT_EQ(frameRow["doc_id"], "d1");
    EXPECT_EQ(frameToRow(readFrameRow(frameRow), "d1"), frameRow);

    PatternLayer layer{.id = "l1", .name = "Top", .zIndex = 3, .isVisible = false, .isLocked = true, .opacity = 0.5};
    layer.offsetX = -4;
    layer.offsetY = 5;
    layer.pixels.set(12, 7, "A1");
    const QVariantMap layerRow = layerToRow(layer, "f1");
    EXPECT_EQ(layerRow["pixels"].toByteArray(), R"({"12_7":"A1"})");
    EXPECT_EQ(layerRow["order_index"], 3);
    EXPECT_EQ(layerToRow(readLayerRow(layerRow), "f1"), layerRow);
}

TEST(DocumentRows, FillWhatOldRowsLack)
{
    const PatternDocument old = readDocumentRow(oldRow);
    EXPECT_EQ(old.category, "");
    EXPECT_EQ(old.docType, "local");
    // A missing stage counts as done, whereas an unknown one below falls back to draft.
    EXPECT_EQ(old.designStage, DesignStage::done);
    EXPECT_EQ(old.publishState, PublishState::local);
    EXPECT_EQ(old.revision, 1);
    EXPECT_TRUE(old.allowRepost);

    // Without a publish_state, an artwork id is taken as proof of publication. With an unreadable
    // one it isn't, and the document stays local.
    EXPECT_EQ(readDocumentRow(with(oldRow, {{"artwork_id", 42}})).publishState, PublishState::published);
    const PatternDocument strange = readDocumentRow(
        with(oldRow, {{"artwork_id", 42}, {"design_stage", "?"}, {"publish_state", "?"}, {"source_type", "?"}}));
    EXPECT_EQ(strange.designStage, DesignStage::draft);
    EXPECT_EQ(strange.publishState, PublishState::local);
    EXPECT_EQ(strange.sourceType, DocumentSourceType::original);

    QStringList colors;
    for (int i = 0; i < 1200; ++i)
        colors += QString(R"({"code":"%1","hex":"#000000"})").arg(i);
    // The list is cut at 999 colours instead of being refused, and "hex" is read where "color" is
    // missing.
    const auto capped = readDocumentRow(with(oldRow, {{"color_group", '[' + colors.join(',') + ']'}})).colors;
    EXPECT_EQ(capped.size(), 999);
    EXPECT_EQ(capped.last().color, "#000000");
}

TEST(DocumentRows, RefuseDamagedValues)
{
    // Each entry spoils one column of a row that is otherwise readable. Values aren't converted to
    // fit: a revision of "5" is refused as text, and a width of 2^40 because it exceeds an int.
    const QVariantMap damages[] = {
        {{"id", QVariant()}},
        {{"name", 5}},
        {{"width", "wide"}},
        {{"width", 1LL << 40}},
        {{"revision", "5"}},
        {{"color_group", "["}},
        {{"color_group", "{}"}},
        {{"color_group", "[5]"}},
        {{"thumbnail", 5}},
        {{"updated_at", 9e15}},
        {{"color_group", "[{\"color\":\"#000000\"}]"}},
    };
    for (const QVariantMap &damage : damages)
        EXPECT_THROW(readDocumentRow(with(oldRow, damage)), RecordError) << qPrintable(damage.firstKey());

    const QVariantMap layer = layerToRow({.id = "l1"}, "f1");
    // An empty layer instead would be saved over the drawing.
    EXPECT_THROW(readLayerRow(with(layer, {{"pixels", "{\"1_1\":"}})), RecordError);
    // Complete JSON that holds no cells is an empty layer; only text that breaks off is damage.
    EXPECT_TRUE(readLayerRow(with(layer, {{"pixels", "[]"}})).pixels.isEmpty());
    EXPECT_TRUE(readLayerRow(with(layer, {{"is_visible", 2}})).isVisible);
}
