#pragma once

#include "components/pages/PageObject.h"
#include "console/dashboard/DashboardFigures.h"
#include "core/sharing/LoadedValue.h"

/// How much the program has been used lately.
class ServiceDashboard : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// How many days it looks back. Choosing them again loads anew.
    Q_PROPERTY(int days READ days WRITE lookBack NOTIFY daysChanged)
    /// The DashboardFigures.
    Q_PROPERTY(LoadedValue *figures READ figures CONSTANT)

public:
    using PageObject::PageObject;

    int days() const { return m_days; }
    void lookBack(int days);
    LoadedValue *figures() { return &m_figures; }

signals:
    void daysChanged();

private:
    [[nodiscard]] QCoro::Task<DashboardFigures> fetch();

    int m_days = 1;
    LoadedValue m_figures{[this] { return fetch(); }};
};
