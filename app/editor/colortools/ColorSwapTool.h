#pragma once

#include "components/lists/ListRows.h"
#include "editor/colortools/ColorTool.h"

/// A colour and the one that takes its place.
struct ColorSwap {
    UsedColor from;
    std::optional<CellColor> to;
    /// The user wants it to stay.
    bool isKept = false;

    bool changesSomething() const { return to && *to != from.color && !isKept; }
};

/// For views: each {code, color, count, target, isKept}, where the target is {code, color} or nothing.
class ColorSwapRows : public ListRows {
    Q_OBJECT

public:
    explicit ColorSwapRows(QObject *parent);

    void show(const QList<ColorSwap> &swaps);
};

/// Puts other colours in the place of some.
class ColorSwapTool : public ColorTool {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("a base")

    /// Those that can get another one.
    Q_PROPERTY(QAbstractItemModel *colors READ colors CONSTANT)
    Q_PROPERTY(int colorCount READ colorCount NOTIFY changed)
    /// Whether there is another colour for any of them.
    Q_PROPERTY(bool hasTargets READ hasTargets NOTIFY changed)
    /// How many get another one.
    Q_PROPERTY(int swapCount READ swapCount NOTIFY changed)
    /// What they can become, each {code, color, count}: those of the drawing, hidden and locked layers too.
    Q_PROPERTY(QVariantList colorsOfDrawing READ colorsOfDrawing NOTIFY changed)

public:
    using ColorTool::ColorTool;

    ColorSwapRows *colors() { return &m_rows; }
    int colorCount() const { return int(m_swaps.size()); }
    bool hasTargets() const
    {
        return std::ranges::any_of(m_swaps, [](const ColorSwap &swap) { return swap.to.has_value(); });
    }
    QVariantList colorsOfDrawing() const;
    int swapCount() const { return int(std::ranges::count_if(m_swaps, &ColorSwap::changesSomething)); }

    /// Gives the colour at a place one of the drawing, or any {code, color}.
    Q_INVOKABLE void takeFromDrawing(int place, int target) { choose(place, m_used[target].color); }
    Q_INVOKABLE void takeBead(int place, const QVariantMap &bead) { choose(place, CellColor::fromQml(bead)); }
    /// Forgets what was chosen for it.
    Q_INVOKABLE void clear(int place);

protected:
    using Choices = QHash<CellColor, CellColor>;
    /// Finds out what becomes of which colour, beside the UI thread. Takes the colours of the whole drawing and those
    /// of the layers that will be changed.
    using Rule = std::function<QList<ColorSwap>(const QList<UsedColor> &all, const QList<UsedColor> &changeable)>;
    virtual Rule rule() const = 0;

    std::function<Outcome(Work &)> prepare() final;
    const Choices &choices() const { return m_choices; }
    /// Lets nothing become this colour any more.
    void forgetChoicesOf(CellColor target);
    const ColorSwap &swapAt(int place) const { return m_swaps[place]; }

private:
    void choose(int place, CellColor target);

    Choices m_choices;
    QList<UsedColor> m_used;
    QList<ColorSwap> m_swaps;
    ColorSwapRows m_rows{this};
};
