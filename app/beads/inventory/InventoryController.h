#pragma once

#include "beads/inventory/InventoryState.h"
#include "beads/systems/ColorSystems.h"

#include <QCoro/QCoroTask>

class BeadStock;
class Preferences;

/// Holds the active brand for everything that shows or uses bead colours.
class InventoryController : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(InventoryController)

    /// The key of the active brand; nothing until somebody has asked for one.
    Q_PROPERTY(QString brandKey READ brandKey NOTIFY changed)
    /// Undefined while all colours count.
    Q_PROPERTY(QVariant setSize READ setSize NOTIFY changed)
    /// Where the colours come from: "MARD · 221".
    Q_PROPERTY(QString systemName READ systemName NOTIFY changed)

public:
    InventoryController(BeadStock &stock, const ColorSystems &systems, Preferences &preferences,
                        QObject *parent = nullptr);

    const InventoryState &state() const { return m_state; }
    QString brandKey() const { return m_state.brand ? m_state.brand->key : QString(); }
    QString systemName() const;
    /// The colours of the active brand and set.
    QList<PixelColor> activeColors() const;
    /// Those of any brand; none when it is unknown.
    QList<PixelColor> colorsOf(const QString &brandKey) const { return m_systems.systemPalette(brandKey); }
    /// The beads of these colours; none while they are being loaded.
    QList<BeadItem> activeBeads() const;

    /// For whatever is made or kept with a brand: makes one active if none is, that of the last run or the default one.
    /// Throws a Failure when neither can be loaded.
    BeadBrand activeBrand();
    /// Makes a brand active for views, which can do without.
    [[nodiscard]] QCoro::Task<> restoreActiveBrand();
    /// Makes a brand active for whoever has a stock, so that it is there when its page opens. Nobody else gets one by
    /// this.
    [[nodiscard]] QCoro::Task<> prepareStock();
    /// For a stock that was replaced as a whole: an active brand without beads makes way for the one that has them.
    [[nodiscard]] QCoro::Task<> followStock();
    /// Makes the user's choice active and remembers it. Throws a Failure when the brand cannot be loaded.
    [[nodiscard]] QCoro::Task<> chooseColorSystem(BeadSystemChoice choice);
    /// Makes a brand active and gives each of its colours a place in the stock.
    [[nodiscard]] QCoro::Task<> switchBrand(BeadBrand brand, QList<PixelColor> colors, std::optional<int> setSize);

signals:
    void changed();

private:
    QVariant setSize() const { return FieldForm<std::optional<int>>::show(m_state.setSize); }
    [[nodiscard]] QCoro::Task<> activateOfficialBrand(const QString &key);
    [[nodiscard]] QCoro::Task<> loadItemsAgain();
    /// The set that the user had last, if the brand has it, else the one to start with.
    std::optional<int> lastSet(const QString &key, const QList<int> &offered) const;

    BeadStock &m_stock;
    const ColorSystems &m_systems;
    Preferences &m_preferences;
    InventoryState m_state;
    /// Counts the changes of the brand, so that the items of an earlier one are not taken.
    int m_switches = 0;
};
