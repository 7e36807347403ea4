import QtQuick
import Tessellane.Components

// The day that a bead task is planned for, or none.
DayField {
    label: Texts.translate("beadTaskPlanDate")
    hint: Texts.translate("beadTaskNoPlanDate")
    onChosen: chosen => day = chosen
    onCleared: day = undefined
}
