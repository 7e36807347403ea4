/*
 * Starts a request in the network's thread and gets its bytes back through a signal, so that the
 * fields change only in the download's own thread.
 */
#include "PictureDownload.h"

PictureDownload::PictureDownload(QNetworkAccessManager &network, const PictureSource &source)
    : m_request(new PictureRequest(network, source))
{
    connect(m_request, &PictureRequest::finished, this, &PictureDownload::finish);
    QMetaObject::invokeMethod(m_request, &PictureRequest::send);
}

PictureDownload::~PictureDownload()
{
    m_request->deleteLater(); // in its own thread
}

void PictureDownload::finish(const QByteArray &data)
{
    // Both fields are set before the signal, whose listeners read them.
    m_data = data;
    m_finished = true;
    emit finished();
}
