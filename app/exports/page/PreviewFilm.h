#pragma once

#include <QImage>
#include <QList>
#include <QObject>
#include <QTimer>

/// Shows pictures one after the other, again and again; a single one stays.
class PreviewFilm : public QObject {
    Q_OBJECT

public:
    struct Picture {
        QImage image;
        int milliseconds = 0;
    };

    PreviewFilm();

    void show(const QList<Picture> &pictures);
    QImage picture() const { return m_pictures.value(m_current).image; }

signals:
    void changed();

private:
    void showNow(int picture);

    QList<Picture> m_pictures;
    int m_current = 0;
    QTimer m_pause;
};
