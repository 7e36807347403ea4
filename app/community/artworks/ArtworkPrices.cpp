/*
 * Keeps a list of paid works for each user in the preferences and works out from it what a work
 * costs now. notePaid() extends the list, due() consults it, and agree() asks the user only when
 * due() is above 0.
 */
#include "ArtworkPrices.h"

#include "api/artworks/Artworks.h"
#include "api/session/AuthNotifier.h"
#include "components/ComponentObjects.h"
#include "components/layers/Confirmation.h"
#include "core/failure/TextKey.h"
#include "core/settings/Preferences.h"

static QString keyOf(const QString &userUuid) { return "paid_artworks_" + userUuid; }

ArtworkPrices::ArtworkPrices(Preferences &preferences, const AuthNotifier &auth, const Artworks &artworks,
                             ComponentObjects &components)
    : m_preferences(preferences)
    , m_auth(auth)
    , m_artworks(artworks)
    , m_components(components)
{
    connect(&auth, &AuthNotifier::userChanged, this, &ArtworkPrices::changed);
}

QStringList ArtworkPrices::paid() const
{
    return m_preferences.file()->read()[keyOf(m_auth.uuid().toString())]; // another program may have paid
}

void ArtworkPrices::notePaid(const QString &userUuid, qint64 artworkId)
{
    const QString work = QString::number(artworkId);
    const bool isKept = m_preferences.file()->update(keyOf(userUuid), [&](std::optional<QStringList> &stored) {
        QStringList works = stored.value_or(QStringList());
        // The stored list is extended inside update(), not replaced by one read earlier; a work
        // noted twice stays there once.
        if (!works.contains(work))
            works += work;
        stored = works;
    });
    if (!isKept)
        qWarning("Nobody will know here that a work is paid");
    emit changed();
}

int ArtworkPrices::due(const ArtworkSummary &artwork) const
{
    // A negative price counts as 0. A price of 5 is 0 for one's own work or a paid one, else 5.
    return m_artworks.isOwn(artwork) || isPaid(artwork.id) ? 0 : std::max(0, artwork.downloadPrice);
}

QCoro::Task<bool> ArtworkPrices::agree(ArtworkSummary artwork, QString titleKey)
{
    if (due(artwork) == 0)
        co_return true;
    const QVariantMap price{{"count", due(artwork)}};
    const QString message = m_components.language.translate("artworkUseCostHintWithBlueprint", price);
    co_return co_await confirm(m_components.layers, titleKey, message, textKeyWith("artworkGetForPrice", price));
}
