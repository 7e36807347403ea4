#pragma once

#include "api/client/HostGuard.h"

#include <QMap>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QPointer>

/// Where a picture lies, and what its server wants to be told about whoever asks.
struct PictureSource {
    QUrl address;
    QMap<QString, QString> headers;
    /// Names what the picture shows, where its address changes but the picture doesn't; else empty.
    QString content{};
    /// Says where its address and redirects may lead.
    HostGuard guard{};

    bool operator==(const PictureSource &other) const;
};

size_t qHash(const PictureSource &source, size_t seed = 0);

/// Fetches the bytes of a picture, in the thread of the network. Deleting it ends the transfer.
class PictureRequest : public QObject {
    Q_OBJECT

public:
    PictureRequest(QNetworkAccessManager &network, const PictureSource &source);
    ~PictureRequest() override { delete m_reply; }

    void send();

signals:
    /// The data is empty when the picture could not be fetched.
    void finished(const QByteArray &data);

private:
    void follow(const QUrl &target);
    void ask(const QUrl &target);
    void take();
    /// The name of the picture among the files.
    QUrl fileName() const;
    void keep(const QByteArray &data);

    QNetworkAccessManager &m_network;
    PictureSource m_source;
    QPointer<QNetworkReply> m_reply;
    int m_requests = 0;
};
