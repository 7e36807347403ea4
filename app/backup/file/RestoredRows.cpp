/*
 * Turns the entries of a backup into table rows, one entry at a time, and hands each row to the
 * caller's function. visit() sends an entry one of three ways: a project is decoded into a
 * PatternDocument first, a nested document is taken apart into document, frames and layers, and
 * anything else becomes a single row. Except for projects, the values pass through row(), which
 * mends gaps and checks them against the columns that the constructor has looked up.
 */
#include "RestoredRows.h"

#include "patterns/cells/CellsJson.h"
#include "patterns/document/DocumentRows.h"
#include "patterns/projectfile/ProjectFile.h"

RestoredRows::RestoredRows(Connection &connection)
{
    // Looked up once for each section, so that row() needs no connection. For a place that isn't
    // among these sections, row() would find no columns and return an empty row.
    for (const BackupSection &section : backupSections())
        m_columns.insert(section.place, columnsOf(connection, section));
}

void RestoredRows::visit(const BackupEntry &entry, const Take &take) const
{
    QVariantMap values = entry.value.toMap();
    // The value of such an entry doesn't say what it belongs to; the id is the entry's key.
    if (entry.place == BackupPlace::sync) {
        values["entityType"] = QByteArray("document");
        values["entityId"] = entry.key;
    }
    // Must be asked before the place is compared, as projects stand under documents too.
    if (isProject(entry))
        visitProject(readProject(entry), take);
    else if (entry.place == BackupPlace::documents)
        visitDocument(values, take);
    else
        take(backupSection(entry.place), row(entry.place, values));
}

/// Whether nothing can be made of a row without this value.
static bool isNeeded(const QByteArray &place, const BackupColumn &column)
{
    // In a Forgiving section only texts whose name ends in "id" are needed, since an empty id
    // would point to nothing. In the others each column is.
    return backupSection(place).kind != BackupSection::Forgiving || (column.isText && column.name.endsWith("id"));
}

/// Other programs and older versions left out some values, and stored times as texts.
static void mendValue(const QByteArray &place, const BackupColumn &column, QVariantMap &values)
{
    const bool isTime = column.name.endsWith("_at") && !column.isText;
    const QVariant value = values.value(column.key);
    // A missing time becomes the present one, and a missing name an empty text. Other gaps are
    // filled only where isNeeded() allows it; what stays empty makes row() throw.
    if (value.isNull() && column.isRequired && !column.hasDefault) {
        if (isTime)
            values[column.key] = QDateTime::currentMSecsSinceEpoch();
        else if (column.name == "name" || !isNeeded(place, column))
            values[column.key] = column.isText ? QVariant(QByteArray("")) : QVariant(0);
    } else if (isTime && value.typeId() == QMetaType::QByteArray) {
        // A text that can't be parsed stays as it is, and is left for fits() to judge.
        if (const auto time = parseDateTime(value.toString()))
            values[column.key] = time->toMSecsSinceEpoch();
    }
}

static bool fits(const QVariant &value, const BackupColumn &column)
{
    // A text passes for each column except a row number. Numbers pass where no text is expected,
    // and nested objects and lists nowhere.
    const int type = value.typeId();
    if (type == QMetaType::QByteArray)
        return !column.isRowNumber;
    return !column.isText && type != QMetaType::QVariantMap && type != QMetaType::QVariantList;
}

// Reads values by the column's key but stores them by its name. The map is a copy, so mending
// doesn't touch the caller's.
QVariantMap RestoredRows::row(const QByteArray &place, QVariantMap values) const
{
    QVariantMap row;
    for (const BackupColumn &column : m_columns[place]) {
        mendValue(place, column, values);
        const auto value = values.constFind(column.key);
        if (value == values.cend() || value->isNull()) {
            if (column.isRequired && !column.hasDefault)
                throw damagedBackup(values.value("name", place).toString());
            // A null is passed on only where the column allows it. An absent value, or a null in a
            // required column with a default, is left out of the row, so that the default can
            // apply.
            if (value != values.cend() && !column.isRequired)
                row.insert(column.name, QVariant());
            continue;
        }
        if (!fits(*value, column))
            throw damagedBackup(values.value("name", place).toString());
        row.insert(column.name, *value);
    }
    return row;
}

/// What else stands in a list is passed over.
static QList<QVariantMap> objects(const QVariant &list)
{
    QList<QVariantMap> objects;
    for (const QVariant &item : list.toList()) {
        if (item.typeId() == QMetaType::QVariantMap)
            objects += item.toMap();
    }
    return objects;
}

void RestoredRows::visitDocument(const QVariantMap &entry, const Take &take) const
{
    QVariantMap document = row(BackupPlace::documents, entry["document"].toMap());
    // Rows from before there were stages hold finished documents.
    if (!document.contains("design_stage"))
        document["design_stage"] = "done";
    // Without a stated publish state, an artwork id is the sign that the document was published.
    if (!document.contains("publish_state") && !document["artwork_id"].isNull())
        document["publish_state"] = "published";
    take(backupSection(BackupPlace::documents), document);
    for (const QVariantMap &part : objects(entry["frames"])) {
        // A frame stands either under "frame", with its layers beside it, or is the part itself.
        // Layers are therefore read from the part in both cases.
        const QVariant values = part.value("frame", part);
        if (values.typeId() != QMetaType::QVariantMap)
            continue;
        QVariantMap frame = values.toMap();
        // References to the parent are set from the rows just made, whatever the file says, so
        // that frames and layers can't point elsewhere.
        frame["doc_id"] = document["id"];
        frame = row(BackupPlace::frames, frame);
        take(backupSection(BackupPlace::frames), frame);
        for (QVariantMap &layer : objects(part["layers"])) {
            layer["frame_id"] = frame["id"];
            take(backupSection(BackupPlace::layers), row(BackupPlace::layers, layer));
        }
    }
}

void RestoredRows::visitProject(const PatternDocument &document, const Take &take)
{
    take(backupSection(BackupPlace::documents), documentToRow(document));
    for (const PatternFrame &frame : document.frames) {
        take(backupSection(BackupPlace::frames), frameToRow(frame, document.id));
        for (const PatternLayer &layer : frame.layers)
            take(backupSection(BackupPlace::layers), layerToRow(layer, frame.id));
    }
}

bool RestoredRows::isProject(const BackupEntry &entry)
{
    // The newer form wraps the document's own values in an object called "document"; a project has
    // none.
    return entry.place == BackupPlace::documents
        && entry.value.toMap().value("document").typeId() != QMetaType::QVariantMap;
}

/// Moves the cells of all layers into a list.
static QJsonValue takeCellsOut(const QVariant &value, QList<LayerCells> &cells)
{
    if (value.typeId() == QMetaType::QVariantList) {
        QJsonArray items;
        for (const QVariant &item : value.toList())
            items += takeCellsOut(item, cells);
        return items;
    }
    if (value.typeId() == QMetaType::QVariantMap) {
        QJsonObject members;
        for (const auto &[key, member] : value.toMap().asKeyValueRange()) {
            if (key == "pixels") {
                // The index is taken before the cells are appended: the first layer gets 0, the
                // second 1, and so on. The numbers in the JSON thus point into the list.
                members[key] = cells.size();
                cells += readCells(member.toByteArray());
            } else {
                members[key] = takeCellsOut(member, cells);
            }
        }
        return members;
    }
    return value.typeId() == QMetaType::QByteArray ? value.toString() : QJsonValue::fromVariant(value);
}

PatternDocument RestoredRows::readProject(const BackupEntry &entry)
{
    try {
        ProjectText project;
        project.json = takeCellsOut(entry.value, project.cells).toObject();
        return documentFromProjectText(project);
    } catch (const RecordError &error) {
        // The exact reason goes to the log only; the user gets the pattern's name, or the place if
        // it has none.
        qInfo("A pattern of a backup can't be read: %s", error.what());
        throw damagedBackup(entry.value.toMap().value("name", entry.place).toString());
    }
}
