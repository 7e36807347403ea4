#pragma once

#include "core/sharing/SharedObjects.h"
#include "promotion/pictures/PromotionPattern.h"

struct ApiObjects;
class ArtworkPrices;
struct ComponentObjects;
class LoginPrompt;
class PromoCopies;

/// Opens the promotion kits of works, once the user knows what they cost.
class PromotionKits : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    PromotionKits(ApiObjects &api, ComponentObjects &components, LoginPrompt &loginPrompt, const ArtworkPrices &prices,
                  const PromoCopies &copies);

    void open(const ArtworkSummary &artwork);
    /// Whether the user pays for a text about a work. The title is the key of a text.
    [[nodiscard]] QCoro::Task<bool> agreesToWriting(QString titleKey);

private:
    [[nodiscard]] QCoro::Task<> openFor(qint64 artworkId);
    /// Nothing when the user would rather have no kit.
    [[nodiscard]] QCoro::Task<std::optional<PatternOrigin>> choosePattern(Artwork artwork);
    [[nodiscard]] QCoro::Task<std::optional<qint64>> findBalance();

    ApiObjects &m_api;
    ComponentObjects &m_components;
    LoginPrompt &m_loginPrompt;
    const ArtworkPrices &m_prices;
    const PromoCopies &m_copies;
    bool m_isOpening = false;
};
