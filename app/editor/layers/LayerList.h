#pragma once

#include "editor/layers/LayerThumbnails.h"

#include <QAbstractListModel>

/// The layers of a drawing for a view, from the lowest to the highest.
class LayerList : public QAbstractListModel {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(Drawing *drawing READ drawing WRITE setDrawing NOTIFY drawingChanged)
    Q_PROPERTY(int count READ rowCount NOTIFY countChanged)
    Q_PROPERTY(double activeOpacity READ activeOpacity NOTIFY activeChanged)

public:
    explicit LayerList(QObject *parent = nullptr);

    Drawing *drawing() const { return m_drawing; }
    void setDrawing(Drawing *drawing);

    double activeOpacity() const;
    Q_INVOKABLE QString nameAt(int row) const { return m_rows.value(row).name; }

    int rowCount(const QModelIndex &parent = {}) const override;
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override;

signals:
    void drawingChanged();
    void countChanged();
    /// Another layer is active, or the active one changed.
    void activeChanged();

private:
    enum Role { LayerIdRole = Qt::UserRole, NameRole, ShownRole, LockedRole, ActiveRole, ThumbnailRole };

    /// What views see until they have been told of a change.
    struct Row {
        QString id;
        QString name;
        bool isShown = true;
        bool isLocked = false;
    };

    /// Tells views what became of each row, so that they keep the one that the user works with.
    void takeOver();
    void announce(const QList<int> &roles);

    QPointer<Drawing> m_drawing;
    LayerThumbnails m_thumbnails;
    QList<Row> m_rows;
};
