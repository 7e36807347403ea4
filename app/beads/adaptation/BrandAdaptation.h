#pragma once

#include "core/sharing/SharedObjects.h"
#include "patterns/document/PatternDocument.h"

#include <QCoro/QCoroTask>
#include <QObject>

class InventoryController;
class Router;

/// Lets the user turn patterns into the colours of the beads that he works with.
class BrandAdaptation : public QObject {
    Q_OBJECT

public:
    enum Occasion {
        Opening,
        Import,
        Publishing, ///< of a copy; the pattern itself stays as it is
        Wish, ///< of the user, who has the pattern open
    };

    BrandAdaptation(InventoryController &inventory, Router &router);

    /// Answers with the pattern to go on with, in the old colours if the user likes these better, or with nothing when
    /// he has turned back. What has his beads already comes back without a question, and so does everything while these
    /// are unknown: nobody shall be kept from his patterns.
    [[nodiscard]] QCoro::Task<std::optional<PatternDocument>> adaptWhenNeeded(PatternDocument document,
                                                                              Occasion occasion = Opening);
    /// Asks and adapts whatever its beads are.
    [[nodiscard]] QCoro::Task<std::optional<PatternDocument>> adapt(PatternDocument document, Occasion occasion = Wish);

private:
    InventoryController &m_inventory;
    Router &m_router;
};
