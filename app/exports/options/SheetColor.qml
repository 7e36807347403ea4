import QtQuick
import Tessellane.Components
import Tessellane.Exports

// A colour of a pattern sheet.
ColorSetting {
    required property PatternExport work
    // Its name in the settings of the sheet.
    required property string setting

    argb: work.sheet[setting]
    onChosen: argb => work.changeSheet({[setting]: argb})
}
