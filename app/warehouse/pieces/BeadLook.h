#pragma once

#include "beads/stock/BeadStatus.h"

#include <QQmlEngine>

/// What views show of a bead beside its fields.
class BeadLook : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    /// The name of its BeadStatus.
    Q_INVOKABLE QString statusOf(const BeadItem &bead) const { return nameOf(beadStatus(bead)); }
};
