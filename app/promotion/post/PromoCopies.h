#pragma once

#include "core/sharing/SharedObjects.h"
#include "promotion/post/PromoCopy.h"

#include <QCoro/QCoroTask>
#include <QObject>
#include <QSet>

class Credits;
class HttpClient;
class Layers;
class Preferences;

/// The texts about works that an AI has written for credits. What is paid comes here and stays, whatever the user does
/// meanwhile.
class PromoCopies : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    PromoCopies(HttpClient &client, Credits &credits, Preferences &preferences, Layers &layers);

    std::optional<PromoCopy> find(qint64 artworkId) const;
    bool isWriting(qint64 artworkId) const { return m_writing.contains(artworkId); }

    /// Has the text written, or written anew, unless that is under way. The old one stays until the new one is here.
    void write(const ArtworkSummary &artwork);

signals:
    void changed(qint64 artworkId);

private:
    [[nodiscard]] QCoro::Task<> request(ArtworkSummary artwork);
    [[nodiscard]] QCoro::Task<PromoCopy> generate(ArtworkSummary artwork);
    void store(qint64 artworkId, const PromoCopy &copy);

    HttpClient &m_client;
    Credits &m_credits;
    Preferences &m_preferences;
    Layers &m_layers;
    /// The ids of the works.
    QSet<qint64> m_writing;
};
