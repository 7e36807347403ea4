#include "EditorKeys.h"

#include "beads/inventory/InventoryController.h"
#include "beads/systems/ColorSystems.h"
#include "canvas/tools/ToolBox.h"
#include "components/shortcuts/Shortcuts.h"
#include "editor/colors/DrawingPalette.h"
#include "editor/colors/PaletteEdits.h"

static bool isPartOfCode(int key)
{
    return (key >= Qt::Key_A && key <= Qt::Key_Z) || (key >= Qt::Key_0 && key <= Qt::Key_9);
}

QList<PixelColor> EditorKeys::palette() const
{
    return m_drawing ? paletteOf(*m_drawing, shared<InventoryController>(), shared<ColorSystems>())
                     : QList<PixelColor>();
}

QStringList EditorKeys::candidates() const
{
    QStringList found;
    for (const PixelColor &entry : m_code.isEmpty() ? QList<PixelColor>() : palette()) {
        if (found.size() < 5 && entry.code.startsWith(m_code, Qt::CaseInsensitive))
            found += entry.code;
    }
    return found;
}

const ColorCodeOptions &EditorKeys::options() const { return shared<Shortcuts>().colorCode(); }

void EditorKeys::setCode(const QString &code)
{
    if (std::exchange(m_code, code) != code)
        emit codeChanged();
}

bool EditorKeys::isForCode(const QKeyEvent &key) const
{
    if (!options().enabled || field() || (key.modifiers() & ~Qt::GroupSwitchModifier) != Qt::AltModifier)
        return false;
    if (m_code.isEmpty() && ActionKeys::wants(key)) // the user has given it to something else
        return false;
    const bool concernsCode = QList{Qt::Key_Alt, Qt::Key_Escape, Qt::Key_Backspace}.contains(key.key());
    return isPartOfCode(key.key()) || (concernsCode && !m_code.isEmpty());
}

void EditorKeys::press(const QKeyEvent &key)
{
    if (!isForCode(key)) {
        setCode({});
        ActionKeys::press(key);
    } else if (key.key() == Qt::Key_Escape) {
        setCode({});
    } else if (key.key() == Qt::Key_Backspace && options().allowBackspace) {
        setCode(m_code.chopped(1));
    } else if (isPartOfCode(key.key()) && !key.isAutoRepeat()) {
        setCode(m_code + QChar(key.key()));
    }
}

bool EditorKeys::release(const QKeyEvent &key)
{
    if (key.key() != Qt::Key_Alt || m_code.isEmpty())
        return false;
    if (options().commitOnModifierRelease)
        take(m_code);
    setCode({});
    return true;
}

void EditorKeys::take(const QString &code)
{
    const QList<PixelColor> colors = palette();
    const auto isMeant = [&](const PixelColor &entry) { return entry.code.compare(code, Qt::CaseInsensitive) == 0; };
    const auto entry = std::ranges::find_if(colors, isMeant);
    if (entry == colors.end())
        return;
    m_drawing->setColors(withColor(m_drawing->colors(), *entry));
    shared<ToolBox>().setPaint(CellColor(*entry));
}
