/*
 * Lets the user edit a copy of a custom colour system and writes it back on saving. begin fills
 * the name and the rows, and quick slots and imports add further rows through addColors, which
 * keeps to the limit. Comparing work() with m_savedWork tells whether leaving would lose
 * something.
 */
#include "CustomColorSystemEditor.h"

#include "beads/files/ColorList.h"
#include "beads/files/PickTable.h"
#include "beads/files/TableText.h"
#include "beads/inventory/InventoryController.h"
#include "components/files/FileDialogs.h"
#include "components/texts/LanguageController.h"
#include "patterns/document/PatternDocument.h"

void CustomColorSystemEditor::begin(const QString &systemId)
{
    const auto stored = shared<CustomColorSystems>().systemOfBrand(customBrand(systemId, {}).key);
    // An id without a stored system starts a new one.
    m_system = stored ? *stored : newCustomColorSystem({}, {});
    m_name = m_system.name;
    m_rows.add(m_system.colors);
    // Taken after the rows are filled, or an untouched system would already count as changed.
    m_savedWork = work();
    emit changed();
    askBeforeLosing([this] { return work() != m_savedWork ? "beadCustomLeaveHint" : ""; });
}

qsizetype CustomColorSystemEditor::addColors(const QList<PixelColor> &colors)
{
    const qsizetype most = PatternDocument::mostColors;
    // With room for 3 of 5 colours, the first 3 are added and the user is told the limit. The
    // lower bound 0 matters when the rows already exceed it.
    const qsizetype added = std::clamp<qsizetype>(most - m_rows.rowCount(), 0, colors.size());
    m_rows.add(colors.first(added));
    if (added < colors.size())
        tell("beadCustomLimit", {{"max", most}});
    return added;
}

void CustomColorSystemEditor::addQuickSlots(int count)
{
    static const QStringList palette{"#FF6B6B", "#FFB000", "#2DBE7F", "#4D96FF", "#7C5CFF", "#FF6F91",
                                     "#00B8D9", "#E5589C", "#A26E49", "#1F2233", "#88838A", "#FFFFFF"};
    QList<PixelColor> added;
    // Steps of two keep neighbours apart: three slots in an empty list take entries 0, 2 and 4.
    // From the seventh slot of one call on, the colours repeat.
    for (int place = 0; place < count; ++place)
        added += {{}, palette[(m_rows.rowCount() + 2 * place) % palette.size()]};
    addColors(added);
}

void CustomColorSystemEditor::addImported(const QList<PixelColor> &colors)
{
    if (colors.isEmpty())
        return tell("beadCustomParseEmpty");
    // When nothing fits, the message about the limit stands alone.
    if (const qsizetype added = addColors(colors))
        tell("beadCustomImported", {{"count", added}});
}

void CustomColorSystemEditor::importText(const QString &text) { addImported(colorsIn(tableOfText(text))); }

void CustomColorSystemEditor::importFile()
{
    importing->run([this] { return pickTable(shared<FileDialogs>(), shared<TableFiles>()); },
                   [this](const std::optional<Table> &table) {
                       if (table)
                           addImported(colorsIn(*table));
                   });
}

CustomColorSystem CustomColorSystemEditor::edited() const
{
    // The copy keeps the id, so saving a new system twice replaces the first result instead of
    // adding another.
    CustomColorSystem system = m_system;
    system.name = m_name.trimmed();
    if (system.name.isEmpty())
        system.name = shared<LanguageController>().translate("beadCustomUnnamed");
    system.colors = m_rows.colors();
    if (system.colors.isEmpty())
        throw Failure("no colour has a code", "beadCustomAtLeastOne");
    return system;
}

// The system is passed by value, so edits made while it is being stored do not reach it.
static QCoro::Task<> store(CustomColorSystem system, CustomColorSystems &systems, InventoryController &inventory)
{
    const QPointer there(&inventory);
    const BeadBrand brand = customBrand(system.id, system.name);
    if (systems.systemOfBrand(brand.key))
        co_await systems.replaceCustomColorSystem(system);
    else // it is new, or somebody has deleted it meanwhile
        co_await systems.addCustomColorSystem(system);
    if (there && inventory.brandKey() == brand.key)
        co_await inventory.switchBrand(brand, system.colors, {}); // the stock shows the new colours
}

void CustomColorSystemEditor::save()
{
    // The work is captured as saving starts. Whatever the user changes meanwhile still differs
    // from m_savedWork and counts as unsaved.
    saving->run([this] { return store(edited(), shared<CustomColorSystems>(), shared<InventoryController>()); },
                [this, stored = work()] {
                    m_savedWork = stored;
                    tell("editorSaved");
                    emit saved();
                });
}

void CustomColorSystemEditor::remove()
{
    removing->run([this] { return shared<CustomColorSystems>().removeCustomColorSystem(m_system.id); },
                  [this] {
                      // Nothing is left to lose, so the page can close without asking.
                      m_savedWork = work();
                      emit removed();
                  });
}
