import QtQuick
import Tessellane.Components
import Tessellane.Console

// A number of the settings, with a step down and up. A press on it lets one type another.
Surface {
    id: stepper

    required property ServiceSettings settings
    required property var row
    readonly property string value: settings.values[row.key] || "0"

    // A button at its end stays, as it may have the keyboard.
    function inkFor(step: int): color {
        return settings.canStep(value, step) ? AppColors.textSecondary : AppColors.border
    }

    implicitWidth: buttons.width
    implicitHeight: 40
    radius: 10
    color: AppColors.panelBackground
    borderWidth: 1
    borderColor: AppColors.border

    Row {
        id: buttons
        anchors.verticalCenter: parent.verticalCenter

        IconButton {
            implicitWidth: 36
            implicitHeight: 36
            iconSize: 18
            icon.name: "remove"
            color: stepper.inkFor(-1)
            text: Texts.translate("adminLess")
            onClicked: stepper.settings.step(stepper.row.key, -1)
        }
        BareButton {
            implicitWidth: Math.max(48, number.implicitWidth + 12)
            implicitHeight: 36
            focusRadius: 8
            text: SettingLooks.textOf(stepper.row, stepper.value)
            Accessible.description: SettingLooks.labelOf(stepper.row)
            onClicked: Layers.open("Tessellane.Console/NumberDialog", {settings: stepper.settings, row: stepper.row})

            contentItem: Label {
                id: number
                text: stepper.row.control === "limit" && stepper.value === "0" ? "∞" : stepper.value
                font.weight: 700
                horizontalAlignment: Text.AlignHCenter
            }
        }
        IconButton {
            implicitWidth: 36
            implicitHeight: 36
            iconSize: 18
            icon.name: "add"
            color: stepper.inkFor(1)
            text: Texts.translate("adminMore")
            onClicked: stepper.settings.step(stepper.row.key, 1)
        }
    }
}
