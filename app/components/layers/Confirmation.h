#pragma once

#include <QCoro/QCoroTask>
#include <QString>

class Layers;

enum class Confirmation {
    Usual,
    Destructive, ///< what gets lost cannot come back, so the button is red
};

/// Asks the user whether something shall happen. The title and the label of the button are keys of texts. QML has
/// Layers.confirm for this.
[[nodiscard]] QCoro::Task<bool> confirm(Layers &layers, QString titleKey, QString message, QString labelKey,
                                        Confirmation kind = Confirmation::Usual);
