#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>

class Artworks;
class AuthNotifier;
struct ComponentObjects;
class Preferences;

/// What the patterns of others cost the user. The server charges each work once, whatever he does with it, but does not
/// tell for which he has paid. So that is remembered here.
class ArtworkPrices : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(ArtworkPrices)

    /// The ids of the works that he has paid for on this computer, as texts.
    Q_PROPERTY(QStringList paid READ paid NOTIFY changed)

public:
    ArtworkPrices(Preferences &preferences, const AuthNotifier &auth, const Artworks &artworks,
                  ComponentObjects &components);

    QStringList paid() const;
    bool isPaid(qint64 artworkId) const { return paid().contains(QString::number(artworkId)); }
    /// Of whoever it was that has paid.
    void notePaid(const QString &userUuid, qint64 artworkId);

    /// What he pays now: nothing for a work of his own, either.
    int due(const ArtworkSummary &artwork) const;
    /// Asks unless it costs nothing. The title is the key of a text.
    [[nodiscard]] QCoro::Task<bool> agree(ArtworkSummary artwork, QString titleKey);

signals:
    void changed();

private:
    Preferences &m_preferences;
    const AuthNotifier &m_auth;
    const Artworks &m_artworks;
    ComponentObjects &m_components;
};
