#include "LayerList.h"

LayerList::LayerList(QObject *parent)
    : QAbstractListModel(parent)
{
    connect(&m_thumbnails, &LayerThumbnails::changed, this, [this] { announce({ThumbnailRole}); });
}

void LayerList::setDrawing(Drawing *drawing)
{
    if (drawing == m_drawing)
        return;
    if (m_drawing)
        m_drawing->disconnect(this);
    m_drawing = drawing;
    m_thumbnails.follow(drawing);
    if (drawing) {
        connect(drawing, &Drawing::layersChanged, this, &LayerList::takeOver);
        connect(drawing, &Drawing::activeLayerChanged, this, [this] {
            announce({ActiveRole});
            emit activeChanged();
        });
    }
    takeOver();
    emit drawingChanged();
}

double LayerList::activeOpacity() const
{
    const EditorLayer *active = m_drawing ? m_drawing->activeLayer() : nullptr;
    return active ? active->opacity : 1;
}

void LayerList::takeOver()
{
    QList<Row> rows;
    for (const EditorLayer &layer : m_drawing ? m_drawing->layers() : QList<EditorLayer>())
        rows.append({layer.id, layer.name, layer.isVisible, layer.isLocked});

    for (int row = int(m_rows.size()); row-- > 0;) {
        if (std::ranges::find(rows, m_rows[row].id, &Row::id) != rows.end())
            continue;
        beginRemoveRows({}, row, row);
        m_rows.removeAt(row);
        endRemoveRows();
    }
    for (int row = 0; row < rows.size(); ++row) {
        const auto before = std::ranges::find(m_rows.begin() + row, m_rows.end(), rows[row].id, &Row::id);
        const int place = int(before - m_rows.begin());
        if (before == m_rows.end()) {
            beginInsertRows({}, row, row);
            m_rows.insert(row, rows[row]);
            endInsertRows();
        } else if (place != row) {
            beginMoveRows({}, place, place, {}, row);
            m_rows.move(place, row);
            endMoveRows();
        }
    }
    m_rows = rows;
    announce({NameRole, ShownRole, LockedRole, ActiveRole});
    emit countChanged();
    emit activeChanged();
}

void LayerList::announce(const QList<int> &roles)
{
    if (!m_rows.isEmpty())
        emit dataChanged(index(0), index(int(m_rows.size()) - 1), roles);
}

int LayerList::rowCount(const QModelIndex &parent) const { return parent.isValid() ? 0 : int(m_rows.size()); }

QVariant LayerList::data(const QModelIndex &index, int role) const
{
    if (!index.isValid())
        return {};
    const Row &row = m_rows[index.row()];
    const EditorLayer *active = m_drawing ? m_drawing->activeLayer() : nullptr;
    switch (role) {
    case LayerIdRole:
        return row.id;
    case NameRole:
        return row.name;
    case ShownRole:
        return row.isShown;
    case LockedRole:
        return row.isLocked;
    case ActiveRole:
        return active && active->id == row.id;
    case ThumbnailRole:
        return m_thumbnails.of(row.id);
    default:
        return {};
    }
}

QHash<int, QByteArray> LayerList::roleNames() const
{
    return {{LayerIdRole, "layerId"}, {NameRole, "name"},       {ShownRole, "isShown"},
            {LockedRole, "isLocked"}, {ActiveRole, "isActive"}, {ThumbnailRole, "thumbnail"}};
}
