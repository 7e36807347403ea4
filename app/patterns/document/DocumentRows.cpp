#include "DocumentRows.h"

#include "core/json/JsonText.h"
#include "core/record/Names.h"
#include "patterns/cells/CellsJson.h"
#include "patterns/colors/PixelColorForm.h"

template <class Type> static QVariant orNull(const std::optional<Type> &value)
{
    return value ? QVariant(*value) : QVariant();
}

template <Enumeration Type> static QString stored(Type value) { return snakeCase(nameOf(value)); }

namespace {

class RowReader {
public:
    explicit RowReader(const QVariantMap &row)
        : m_row(row)
    {
    }

    template <class Type> std::optional<Type> find(const char *column) const
    {
        const QVariant value = m_row.value(column);
        if (value.isNull())
            return std::nullopt;
        try {
            if constexpr (std::same_as<Type, QDateTime>)
                return QDateTime::fromMSecsSinceEpoch(readWholeNumber(number(value), -latestTime, latestTime));
            else if constexpr (std::same_as<Type, QString>)
                return text(value);
            else
                return FieldForm<Type>::read(number(value));
        } catch (const RecordError &error) {
            throw RecordError(QString("%1: %2").arg(column, error.what()));
        }
    }

    /// Any unknown text means the first stage.
    template <Enumeration Type> Type stage(const char *column, const char *missing = "") const
    {
        return valueNamed<Type>(find<QString>(column).value_or(missing)).value_or(Type{});
    }

    template <class Type> Type get(const char *column) const
    {
        const auto value = find<Type>(column);
        if (!value)
            throw RecordError(QString("%1 is missing").arg(column));
        return *value;
    }

private:
    static constexpr qint64 latestTime = 8'640'000'000'000'000;

    static QString text(const QVariant &value)
    {
        if (value.typeId() != QMetaType::QString && value.typeId() != QMetaType::QByteArray)
            throw RecordError("not a text");
        return value.toString();
    }

    static QJsonValue number(const QVariant &value)
    {
        const int type = value.typeId();
        return type == QMetaType::Double || type == QMetaType::Float ? QJsonValue(value.toDouble())
            : type == QMetaType::LongLong || type == QMetaType::Int  ? QJsonValue(value.toLongLong())
                                                                     : QJsonValue();
    }

    const QVariantMap &m_row;
};

} // namespace

static QString writePalette(const QList<PixelColor> &colors)
{
    return writeJson(FieldForm<QList<PixelColor>>::write(colors));
}

static QList<PixelColor> readPalette(const QString &json)
{
    if (json.isEmpty())
        return {};
    return FieldForm<QList<PixelColor>>::read(parseJson(json.toUtf8())).mid(0, PatternDocument::mostColors);
}

QVariantMap documentToRow(const PatternDocument &document)
{
    return {
        {"id", document.id},
        {"name", document.name},
        {"width", document.width},
        {"height", document.height},
        {"color_group", writePalette(document.colors)},
        {"created_at", document.createdAt.toMSecsSinceEpoch()},
        {"updated_at", document.updatedAt.toMSecsSinceEpoch()},
        {"thumbnail", orNull(document.thumbnail)},
        {"cloud_sync_id", orNull(document.cloudSyncId)},
        {"cloud_color_count", orNull(document.cloudColorCount)},
        {"cloud_content_hash", orNull(document.cloudContentHash)},
        {"category", document.category},
        {"doc_type", document.docType},
        {"artwork_id", orNull(document.artworkId)},
        {"bead_brand_key", orNull(document.beadBrandKey)},
        {"palette_adapted_at", orNull(document.paletteAdaptedAt)},
        {"design_stage", stored(document.designStage)},
        {"craft_stage", stored(document.craftStage)},
        {"publish_state", stored(document.publishState)},
        {"source_type", stored(document.sourceType)},
        {"source_artwork_id", orNull(document.sourceArtworkId)},
        {"forked_from_id", orNull(document.forkedFromId)},
        {"revision", document.revision},
        {"published_revision", orNull(document.publishedRevision)},
        {"active_craft_session_id", orNull(document.activeCraftSessionId)},
        {"allow_repost", int(document.allowRepost)},
    };
}

PatternDocument readDocumentRow(const QVariantMap &values, const QList<PatternFrame> &frames)
{
    const RowReader row(values);
    PatternDocument document;
    document.id = row.get<QString>("id");
    document.name = row.get<QString>("name");
    document.width = row.get<int>("width");
    document.height = row.get<int>("height");
    document.colors = readPalette(row.find<QString>("color_group").value_or(""));
    document.frames = frames;
    document.createdAt = row.get<QDateTime>("created_at");
    document.updatedAt = row.get<QDateTime>("updated_at");
    document.thumbnail = row.find<QString>("thumbnail");
    document.cloudSyncId = row.find<QString>("cloud_sync_id");
    document.cloudColorCount = row.find<int>("cloud_color_count");
    document.cloudContentHash = row.find<QString>("cloud_content_hash");
    document.category = row.find<QString>("category").value_or("");
    document.docType = row.find<QString>("doc_type").value_or("local");
    document.artworkId = row.find<qint64>("artwork_id");
    document.beadBrandKey = row.find<QString>("bead_brand_key");
    document.paletteAdaptedAt = row.find<qint64>("palette_adapted_at");
    // Rows from before there were stages hold finished documents.
    document.designStage = row.stage<DesignStage>("design_stage", "done");
    document.craftStage = row.stage<CraftStage>("craft_stage");
    document.publishState = row.stage<PublishState>("publish_state", document.artworkId ? "published" : "local");
    document.sourceType = row.stage<DocumentSourceType>("source_type");
    document.sourceArtworkId = row.find<qint64>("source_artwork_id");
    document.forkedFromId = row.find<QString>("forked_from_id");
    document.revision = row.find<int>("revision").value_or(1);
    document.publishedRevision = row.find<int>("published_revision");
    document.activeCraftSessionId = row.find<QString>("active_craft_session_id");
    document.allowRepost = row.find<int>("allow_repost").value_or(1) != 0;
    return document;
}

QVariantMap frameToRow(const PatternFrame &frame, const QString &documentId)
{
    return {
        {"id", frame.id},
        {"doc_id", documentId},
        {"name", frame.name},
        {"order_index", frame.order},
        {"delay_ms", frame.delayMs},
        {"thumbnail", orNull(frame.thumbnail)},
        {"created_at", frame.createdAt.toMSecsSinceEpoch()},
    };
}

PatternFrame readFrameRow(const QVariantMap &values, const QList<PatternLayer> &layers)
{
    const RowReader row(values);
    return {
        .id = row.get<QString>("id"),
        .name = row.get<QString>("name"),
        .order = row.get<int>("order_index"),
        .delayMs = row.get<int>("delay_ms"),
        .thumbnail = row.find<QString>("thumbnail"),
        .layers = layers,
        .createdAt = row.get<QDateTime>("created_at"),
    };
}

QVariantMap layerToRow(const PatternLayer &layer, const QString &frameId)
{
    return {
        {"id", layer.id},
        {"frame_id", frameId},
        {"name", layer.name},
        {"z_index", layer.zIndex},
        {"is_visible", int(layer.isVisible)},
        {"is_locked", int(layer.isLocked)},
        {"opacity", layer.opacity},
        {"offset_x", layer.offsetX},
        {"offset_y", layer.offsetY},
        {"pixels", writeCells(layer.pixels)},
        {"order_index", layer.zIndex},
    };
}

PatternLayer readLayerRow(const QVariantMap &values)
{
    const RowReader row(values);
    return {
        .id = row.get<QString>("id"),
        .name = row.get<QString>("name"),
        .zIndex = row.get<int>("z_index"),
        .isVisible = row.get<int>("is_visible") != 0,
        .isLocked = row.find<int>("is_locked").value_or(0) != 0,
        .opacity = row.get<double>("opacity"),
        .offsetX = reachableOffset(row.get<int>("offset_x")),
        .offsetY = reachableOffset(row.get<int>("offset_y")),
        .pixels = readCells(values["pixels"].toByteArray()),
    };
}
