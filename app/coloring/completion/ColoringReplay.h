#pragma once

#include "coloring/completion/CellStamp.h"
#include "coloring/game/ColoringPuzzle.h"

#include <QCoro/QCoroTask>
#include <QQmlEngine>

/// A finished picture, whose cells get their colours one after the other once more.
class ColoringReplay : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("a FinishedPicture has it")

    /// What it shows now.
    Q_PROPERTY(QImage image MEMBER m_image NOTIFY changed)
    /// How many cells there are, and how many of them have their colours.
    Q_PROPERTY(int total READ total NOTIFY pictureChanged)
    Q_PROPERTY(int shown READ shown WRITE setShown NOTIFY changed)
    /// The name of a CellShape.
    Q_PROPERTY(QString shape READ shape WRITE setShape NOTIFY changed)
    Q_PROPERTY(QStringList shapes READ shapes CONSTANT)

public:
    using QObject::QObject;

    void setPicture(const ColoringPuzzle &picture);

    int total() const { return m_total; }
    int shown() const { return m_shown; }
    void setShown(int count);
    QString shape() const { return nameOf(m_shape); }
    void setShape(const QString &name);
    static QStringList shapes() { return namesOf(CellShape()); }

    /// As a file, in the present shape.
    [[nodiscard]] QCoro::Task<QByteArray> png() const;

signals:
    void changed();
    void pictureChanged();

private:
    void paintAnew();

    ColoringPuzzle m_picture;
    int m_total = 0;
    int m_shown = 0;
    /// The number of the cell behind the last one that is shown.
    qsizetype m_end = 0;
    CellShape m_shape = CellShape::square;
    std::optional<CellStamp> m_stamp;
    QImage m_image;
};
