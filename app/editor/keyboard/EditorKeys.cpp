#include "EditorKeys.h"

#include "beads/inventory/InventoryController.h"
#include "beads/stock/BeadCodes.h"
#include "beads/systems/ColorSystems.h"
#include "canvas/tools/ToolBox.h"
#include "components/shortcuts/Shortcuts.h"
#include "editor/colors/DrawingPalette.h"
#include "editor/colors/PaletteEdits.h"

/// The letter or digit of the key, whatever the keyboard types with it; null for all others.
static QChar signOf(const QKeyEvent &key)
{
    const qint64 id = KeyBinding::pressedIn(key).keyId;
    const bool isSign = (id >= 'a' && id <= 'z') || (id >= '0' && id <= '9');
    return isSign ? QChar(char16_t(id)).toUpper() : QChar();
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
        const bool isMeant = entry.code.startsWith(m_code, Qt::CaseInsensitive)
            || shortCode(entry.code).startsWith(m_code, Qt::CaseInsensitive);
        if (found.size() < 5 && isMeant)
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
    return !signOf(key).isNull() || (concernsCode && !m_code.isEmpty());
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
    } else if (const QChar sign = signOf(key); !sign.isNull() && !key.isAutoRepeat()) {
        setCode(m_code + sign);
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
    const auto find = [&](auto spelled) {
        return std::ranges::find_if(colors, [&](const PixelColor &entry) {
            return spelled(entry.code).compare(spelled(code), Qt::CaseInsensitive) == 0;
        });
    };
    auto entry = find(std::identity());
    if (entry == colors.end())
        entry = find(shortCode); // A1 means A01, too
    if (entry == colors.end())
        return;
    m_drawing->setColors(withColor(m_drawing->colors(), *entry));
    shared<ToolBox>().setPaint(CellColor(*entry));
}
