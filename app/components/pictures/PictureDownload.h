#pragma once

#include "components/pictures/PictureRequest.h"

/// The bytes of a picture, fetched in the background. Gives up when its last owner lets go.
class PictureDownload : public QObject {
    Q_OBJECT

public:
    PictureDownload(QNetworkAccessManager &network, const PictureSource &source);
    ~PictureDownload() override;

    bool isFinished() const { return m_finished; }
    /// Empty when the picture could not be fetched.
    const QByteArray &data() const { return m_data; }

signals:
    void finished();

private:
    void finish(const QByteArray &data);

    PictureRequest *const m_request;
    QByteArray m_data;
    bool m_finished = false;
};
