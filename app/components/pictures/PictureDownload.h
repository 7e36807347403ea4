#pragma once

#include <QCoro/QCoroTask>
#include <QMap>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QPointer>
#include <memory>

/// Where a picture lies, and what the server wants to be told about whoever asks.
struct PictureSource {
    QUrl address;
    QMap<QString, QString> headers;

    bool operator==(const PictureSource &) const = default;
};

size_t qHash(const PictureSource &source, size_t seed = 0);

/// Fetches the bytes of a picture. Ends the request when its last owner lets go.
class PictureDownload : public QObject {
    Q_OBJECT

public:
    /// The headers may hold a token: only the trusted server gets them, never another one that it redirects to.
    static std::shared_ptr<PictureDownload> start(QNetworkAccessManager &network, const QUrl &trusted,
                                                  const PictureSource &source);
    ~PictureDownload() override;

    bool isFinished() const { return m_finished; }
    /// Empty when the picture could not be fetched.
    const QByteArray &data() const { return m_data; }

signals:
    void finished();

private:
    static QCoro::Task<> run(std::weak_ptr<PictureDownload> wanted, PictureSource source);
    QNetworkReply *request(PictureSource &source);
    void finish(const QByteArray &data);

    QNetworkAccessManager *m_network = nullptr;
    QUrl m_trusted;
    QPointer<QNetworkReply> m_reply;
    QByteArray m_data;
    bool m_finished = false;
};
