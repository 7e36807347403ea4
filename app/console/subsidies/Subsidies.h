/*
 * Offers QML a single value, which a request to the server fills.
 */
#pragma once

#include "components/pages/PageObject.h"
#include "console/subsidies/SubsidyStats.h"
#include "core/sharing/LoadedValue.h"

/// How the subsidy for downloads does.
class Subsidies : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// A SubsidyStats.
    Q_PROPERTY(LoadedValue *stats READ stats CONSTANT)

public:
    using PageObject::PageObject;

    // Points to a member, so it is valid only as long as this object.
    LoadedValue *stats() { return &m_stats; }

private:
    [[nodiscard]] QCoro::Task<SubsidyStats> fetch();

    LoadedValue m_stats{[this] { return fetch(); }};
};
