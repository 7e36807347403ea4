#pragma once

#include "editor/layers/LayerThumbnails.h"

#include <QAbstractListModel>

/// The layers of a drawing for a view, from the lowest to the highest.
class LayerList : public QAbstractListModel {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(Drawing *drawing READ drawing WRITE setDrawing NOTIFY drawingChanged)

public:
    explicit LayerList(QObject *parent = nullptr);

    Drawing *drawing() const { return m_drawing; }
    void setDrawing(Drawing *drawing);

    /// Whether anything would be lost with this layer.
    Q_INVOKABLE bool isPainted(const QString &layerId) const;

    int rowCount(const QModelIndex &parent = {}) const override;
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override;

signals:
    void drawingChanged();

private:
    enum Role { LayerIdRole = Qt::UserRole, NameRole, ShownRole, LockedRole, ActiveRole, ThumbnailRole };

    /// What views see until they have been told of a change.
    struct Row {
        QString id;
        QString name;
        bool isShown;
        bool isLocked;
    };

    /// Tells views what became of each row, so that they keep the one that the user works with.
    void takeOver();
    void announce(const QList<int> &roles);

    QPointer<Drawing> m_drawing;
    LayerThumbnails m_thumbnails;
    QList<Row> m_rows;
};
