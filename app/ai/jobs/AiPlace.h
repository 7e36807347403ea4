#pragma once

#include "core/record/Record.h"

#include <QRect>

/// Some cells, or none.
template <> struct FieldForm<QRect> {
    static QRect read(const QJsonValue &json)
    {
        const QList<int> sides = FieldForm<QList<int>>::read(json);
        return {sides.value(0), sides.value(1), sides.value(2), sides.value(3)};
    }
    static QJsonValue write(const QRect &rect) { return QJsonArray{rect.x(), rect.y(), rect.width(), rect.height()}; }
    static QVariant show(const QRect &rect) { return rect; }
};

/// Where the picture of a job belongs, also when it is fetched days later.
struct AiPlace {
    Q_GADGET
    FIELD(QString, documentId)
    /// The cells of the canvas that it is for; empty for all.
    FIELD(QRect, region)
    /// The part of the picture that belongs there; empty for all of it.
    FIELD(QRect, cut)
    /// The layers that the picture shows anew, and how they looked. None when it shows something else.
    FIELD(QStringList, layerIds)
    FIELD(QString, layersLook)

    bool operator==(const AiPlace &) const = default;
};
