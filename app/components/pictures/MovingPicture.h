#pragma once

#include "components/pages/PageObject.h"
#include "components/pictures/PictureDownload.h"

#include <QImage>
#include <QTimer>
#include <memory>

/// Plays a picture from a server that moves, such as a GIF, again and again. Any other picture it leaves alone.
class MovingPicture : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// As the server tells it.
    Q_PROPERTY(QString address MEMBER m_address NOTIFY addressChanged)
    /// As for a RemotePicture.
    Q_PROPERTY(bool asUser MEMBER m_asUser NOTIFY addressChanged)
    /// The pixels that it has to cover; a side of 0 has no say.
    Q_PROPERTY(QSize size MEMBER m_size)
    /// Only what is in sight should run: as long as it does, it takes memory.
    Q_PROPERTY(bool running MEMBER m_running NOTIFY runningChanged)
    Q_PROPERTY(bool isPlaying READ isPlaying NOTIFY changed)
    Q_PROPERTY(QImage image READ image NOTIFY changed)

public:
    explicit MovingPicture(QObject *parent = nullptr);

    void componentComplete() override;

    bool isPlaying() const { return !m_image.isNull(); }
    QImage image() const { return m_image; }

signals:
    void addressChanged();
    void runningChanged();
    void changed();

private:
    struct Film;

    void load();
    /// From its beginning, if it shall.
    void run();
    void goOn();
    [[nodiscard]] QCoro::Task<> showNext(std::shared_ptr<Film> film);

    QString m_address;
    bool m_asUser = false;
    QSize m_size;
    bool m_running = true;
    std::shared_ptr<PictureDownload> m_download;
    std::shared_ptr<Film> m_film;
    QImage m_image;
    QTimer m_pause;
};
