/*
 * Lists the colours that the editor offers for a drawing, as rows of a Qt model, and changes the
 * document's colours when the user takes, adds or moves one. Signals from the drawing, the
 * counter, the filter, the inventory and the colour systems all lead to refresh, which goes from
 * m_palette through the filter to m_listed and through the search to m_shown. Row numbers from the
 * view refer to m_shown, while selecting all works on m_listed. The selection is kept as codes, so
 * it outlasts a rebuilt list.
 */
#include "OfferedColors.h"

#include "beads/inventory/InventoryController.h"
#include "beads/stock/BeadCodes.h"
#include "beads/systems/ColorSystems.h"
#include "canvas/tools/ToolBox.h"
#include "core/tasks/RunAlone.h"
#include "editor/colors/ColorFilter.h"
#include "editor/colors/DrawingPalette.h"
#include "editor/colors/PaletteEdits.h"
#include "patterns/colors/HexColor.h"

void OfferedColors::componentComplete()
{
    // Has to exist before the first refresh, as filtered reads its counts. setQuery also takes it
    // as the sign that the properties are set.
    m_counter = new ColorCounter(*m_drawing, this);
    connect(m_counter, &ColorCounter::counted, this, &OfferedColors::refresh);
    connect(m_drawing, &Drawing::colorsChanged, this, &OfferedColors::refresh);
    connect(&shared<ColorFilter>(), &ColorFilter::changed, this, &OfferedColors::refresh);
    connect(&shared<InventoryController>(), &InventoryController::changed, this, &OfferedColors::refresh);
    connect(&shared<CustomColorSystems>(), &CustomColorSystems::changed, this, &OfferedColors::refresh);
    refresh();
    // Started after the connections are made, so that a change of the inventory reaches refresh.
    runAlone(shared<InventoryController>().restoreActiveBrand());
}

void OfferedColors::refresh()
{
    if (!m_drawing) // the view is going away
        return;
    const QList<PixelColor> &own = m_drawing->colors();
    const QList<PixelColor> palette = paletteOf(*m_drawing, shared<InventoryController>(), shared<ColorSystems>());
    // A colour that joins the document stays where it is, or a second press would meet its neighbour.
    const bool onlyGrew = !m_documentColors.isEmpty() && own.mid(0, m_documentColors.size()) == m_documentColors;
    if (!onlyGrew || !std::ranges::is_permutation(palette, m_palette))
        m_palette = palette;
    // Set after the comparison above, which needs the old list, and before filtered, which reads
    // the new one through meanings.
    m_documentColors = own;
    m_isPaletteEmpty = m_palette.isEmpty();
    m_listed = filtered(m_palette);

    QList<Row> found = m_listed;
    found.removeIf([query = m_query.trimmed()](const Row &row) { return !findsCode(query, row.entry.code); });
    show(found);
    emit changed();
}

/// The codes of which the user has beads. Nothing while that is not known.
static std::optional<QSet<QString>> ownedCodes(const InventoryState &inventory)
{
    if (!inventory.items)
        return std::nullopt;
    QSet<QString> codes;
    for (const BeadItem &item : *inventory.items) {
        if (item.quantity > 0)
            codes += item.code;
    }
    return codes;
}

// Covers the document's colours along with the palette, so that painted cells and rows are
// translated in the same way.
ColorMeanings OfferedColors::meanings() const { return ColorMeanings(m_documentColors + m_palette); }

QList<OfferedColors::Row> OfferedColors::filtered(const QList<PixelColor> &palette) const
{
    const ColorFilterSettings &filter = shared<ColorFilter>().settings();
    // No value means either that the filter is off or that the stock is not known yet; in both
    // cases no colour is left out for it.
    const auto owned = filter.onlyOwned ? ownedCodes(shared<InventoryController>().state()) : std::nullopt;
    const auto &counted = m_counter->counts();
    const QHash<CellColor, int> cells = counted.value_or(QHash<CellColor, int>());
    ColorMeanings meanings = this->meanings();
    QHash<CellColor, int> counts;
    // Several painted colours can mean the same entry, so their cells are added up: 30 and 12 give
    // a usage of 42.
    for (auto cell = cells.cbegin(); cell != cells.cend(); ++cell)
        counts[meanings.of(cell.key())] += *cell;
    QList<Row> rows;
    for (const PixelColor &entry : palette) {
        const QRgb color = colorOf(entry);
        const int usage = counts.value(CellColor(entry));
        // Before the first count is done, onlyUsed hides nothing, or the list would be empty for a
        // moment.
        if ((!owned || owned->contains(entry.code)) && (!filter.onlyUsed || !counted || usage > 0))
            rows += {entry, color, usage, m_selected.contains(entry.code)};
    }
    // Stable, so colours with equal usage stay in palette order.
    if (filter.order == ColorOrder::usage)
        std::ranges::stable_sort(rows, std::greater(), &Row::usage);
    return rows;
}

// Changes the model by the smallest steps at its end instead of resetting it, so a view can keep
// its place. From 5 rows to 3, it removes rows 3 to 4 and then updates those that differ; from 5
// to 8, it updates the first 5 and inserts rows 5 to 7.
void OfferedColors::show(const QList<Row> &rows)
{
    const qsizetype before = m_shown.size();
    const qsizetype kept = std::min(before, rows.size());
    if (kept < before) {
        beginRemoveRows({}, int(kept), int(before - 1));
        m_shown.resize(kept);
        endRemoveRows();
    }
    for (int row = 0; row < kept; ++row) {
        if (m_shown[row] != rows[row]) {
            m_shown[row] = rows[row];
            emit dataChanged(index(row), index(row));
        }
    }
    if (kept < rows.size()) {
        beginInsertRows({}, int(kept), int(rows.size() - 1));
        // The kept rows are equal by now, so assigning the whole list only adds the new ones.
        m_shown = rows;
        endInsertRows();
    }
}

/// Such as "9999" and "12k".
static QString usageText(int count) { return count < 10000 ? QString::number(count) : shortCount(count); }

QVariant OfferedColors::data(const QModelIndex &index, int role) const
{
    const Row &row = m_shown[index.row()];
    switch (role) {
    case CodeRole:
        return row.entry.code;
    case ColorRole:
        return QColor::fromRgba(row.color);
    case UsageRole:
        return row.usage > 0 ? usageText(row.usage) : QString();
    case ShortUsageRole:
        return row.usage > 0 ? shortCount(row.usage) : QString();
    case SelectedRole:
        return row.isSelected;
    }
    return {};
}

QHash<int, QByteArray> OfferedColors::roleNames() const
{
    return {{CodeRole, "code"},
            {ColorRole, "color"},
            {UsageRole, "usage"},
            {ShortUsageRole, "shortUsage"},
            {SelectedRole, "selected"}};
}

void OfferedColors::setQuery(const QString &query)
{
    m_query = query;
    if (m_counter) // else the properties are still being set
        refresh();
}

// Finds the row that the search means, ignoring case: first by the full code, then by the short
// one, and else the only row that is left. It is -1 if several remain and none fits exactly.
int OfferedColors::foundRow() const
{
    const QString wanted = m_query.trimmed().toUpper();
    const auto rowWhere = [&](const auto &codeOf) {
        const auto found = std::ranges::find(m_shown, wanted, [&](const Row &row) { return codeOf(row).toUpper(); });
        return found == m_shown.end() ? -1 : int(found - m_shown.begin());
    };
    const int exact = rowWhere([](const Row &row) { return row.entry.code; });
    const int asWritten = exact >= 0 ? exact : rowWhere([](const Row &row) { return shortCode(row.entry.code); });
    return asWritten < 0 && m_shown.size() == 1 ? 0 : asWritten;
}

// True while the palette is just the document's own colours and the document has room for another
// one.
bool OfferedColors::takesOwnColors() const
{
    return m_palette == m_documentColors && m_palette.size() < PatternDocument::mostColors;
}

bool OfferedColors::isLoading() const
{
    const InventoryState &inventory = shared<InventoryController>().state();
    // Without a brand or after a failure there is nothing to wait for, and without onlyOwned the
    // stock does not affect the list.
    return shared<ColorFilter>().settings().onlyOwned && inventory.brand && !inventory.items
        && inventory.failure.isEmpty();
}

int OfferedColors::rowOf(const QVariantMap &paint) const
{
    // Translated as in filtered, so a paint finds its entry even if it is written differently. A
    // colour that the filter or the search hides gives -1.
    const CellColor meaning = meanings().of(CellColor::fromQml(paint));
    const auto row = std::ranges::find(m_shown, meaning, [](const Row &row) { return CellColor(row.entry); });
    return row == m_shown.end() ? -1 : int(row - m_shown.begin());
}

void OfferedColors::changePalette(const QList<PixelColor> &colors)
{
    // A copy, as placesAfter needs the old order after setColors has replaced it.
    const QList<PixelColor> before = m_drawing->colors();
    if (before == colors)
        return;
    m_drawing->setColors(colors);
    // The tools that mix colours know them by their places.
    ToolBox &tools = shared<ToolBox>();
    tools.changeColorSet(
        {{"indices", FieldForm<QList<int>>::write(placesAfter(tools.colorSet().indices, before, colors))}});
}

void OfferedColors::reorder(const QList<PixelColor> &colors)
{
    // An unchanged order also leaves the filter's sorting alone.
    if (m_drawing->colors() == colors)
        return;
    changePalette(colors);
    shared<ColorFilter>().change({{"order", "defaultOrder"}}); // or the user would not see it
}

QVariantMap OfferedColors::take(int row)
{
    // A copy, because the change of colours can lead to refresh, which may put another colour into
    // this row.
    const Row taken = m_shown[row];
    changePalette(withColor(m_drawing->colors(), taken.entry));
    return paintForQml(taken.entry.code, taken.color);
}

QVariantMap OfferedColors::addOwn(const QVariantMap &entry)
{
    const PixelColor own{entry["code"].toString(), entry["color"].toString()};
    changePalette(withColor(m_drawing->colors(), own));
    return CellColor(own).toQml();
}

void OfferedColors::move(int from, int to)
{
    if (std::min(from, to) < 0 || std::max(from, to) >= m_shown.size()) // the list has changed under the pointer
        return;
    // Goes by codes, not by row numbers, as filter and search make the rows differ from the places
    // in the document.
    reorder(withColorBefore(m_drawing->colors(), m_shown[from].entry.code, m_shown[to].entry.code));
}

bool OfferedColors::isAllSelected() const
{
    return !m_listed.isEmpty() && std::ranges::all_of(m_listed, &Row::isSelected);
}

void OfferedColors::toggle(int row)
{
    const QString code = m_shown[row].entry.code;
    // remove returns false for a code that was not selected, which is then added.
    if (!m_selected.remove(code))
        m_selected += code;
    refresh();
}

void OfferedColors::toggleAll()
{
    // Clears only if all listed rows are selected; with 3 of 5, the other 2 are added. Rows that
    // only the search hides are included, while selected colours outside m_listed stay as they
    // are.
    const bool wasAll = isAllSelected();
    for (const Row &row : std::as_const(m_listed)) {
        if (wasAll)
            m_selected.remove(row.entry.code);
        else
            m_selected += row.entry.code;
    }
    refresh();
}

void OfferedColors::selectNone()
{
    // Unlike toggleAll, also drops selected colours that the filter leaves out.
    m_selected.clear();
    refresh();
}

// Passes the whole selection, including colours that the filter or the search hides at the moment.
void OfferedColors::moveSelectedToTop() { reorder(withColorsFirst(m_drawing->colors(), m_selected)); }
