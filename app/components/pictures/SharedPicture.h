#pragma once

#include "components/pictures/PictureDownload.h"

#include <QCoro/QCoroTask>
#include <QImage>
#include <memory>

class QThreadPool;

/// A picture from a server in one size, shared by all views that show it or wait for it.
class SharedPicture : public QObject {
    Q_OBJECT

public:
    /// The picture gets as small as it can be while it covers the wanted size; a side of 0 has no say.
    static std::shared_ptr<SharedPicture> load(std::shared_ptr<PictureDownload> download, QSize wanted,
                                               QThreadPool &workers);

    bool isFinished() const { return m_finished; }
    /// Null when the picture could not be loaded.
    const QImage &image() const { return m_image; }
    /// The size of the picture on the server.
    QSize wholeSize() const { return m_wholeSize; }

signals:
    void finished();

private:
    struct Decoded {
        QImage image;
        QSize wholeSize;
    };
    static Decoded decode(const QByteArray &data, QSize wanted);
    static QCoro::Task<> finish(std::weak_ptr<SharedPicture> picture, QSize wanted, QThreadPool *workers);

    std::shared_ptr<PictureDownload> m_download;
    QImage m_image;
    QSize m_wholeSize;
    bool m_finished = false;
};
