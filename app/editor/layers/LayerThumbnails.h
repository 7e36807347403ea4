#pragma once

#include "canvas/drawing/Drawing.h"

#include <QCoro/QCoroTask>
#include <QImage>
#include <QPointer>

/// Small pictures of all layers of a drawing. They follow it with a short delay and are painted beside the UI thread,
/// each only when its layer changed.
class LayerThumbnails : public QObject {
    Q_OBJECT

public:
    using QObject::QObject;

    /// A picture has this many pixels on each side, whatever the form of the canvas.
    static constexpr int side = 68;

    void follow(Drawing *drawing);

    /// Null until it is painted.
    QImage of(const QString &layerId) const { return m_thumbnails[layerId].image; }

signals:
    void changed();

private:
    struct Thumbnail {
        QSize canvas;
        QPoint offset;
        LayerPixels pixels;
        QImage image;
    };
    static Thumbnail paint(const EditorLayer &layer, QSize canvas);
    static QHash<QString, Thumbnail> paintAll(const QList<EditorLayer> &layers, QSize canvas,
                                              const QHash<QString, Thumbnail> &before);

    void keepUp();
    [[nodiscard]] QCoro::Task<> paintUntilUpToDate();

    QPointer<Drawing> m_drawing;
    QHash<QString, Thumbnail> m_thumbnails;
    /// That of the drawing when it was last painted.
    quint64 m_revision = 0;
    bool m_isPainting = false;
};
