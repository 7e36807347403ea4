import QtQuick
import Tessellane.Components
import Tessellane.Console

// Chooses a category of the settings, or all.
Flickable {
    id: strip

    required property ServiceSettings settings

    implicitHeight: 44
    contentWidth: chips.width
    boundsBehavior: Flickable.StopAtBounds
    flickableDirection: Flickable.HorizontalFlick
    clip: true

    SidewaysWheel { id: wheel; flickable: strip }

    Row {
        id: chips
        y: 4
        spacing: 4

        Repeater {
            model: [{name: "", count: strip.settings.count}].concat(strip.settings.categories)

            ChoiceChip {
                required property var modelData
                readonly property var look: SettingLooks.categories[modelData.name]

                text: (look?.label ?? Texts.translate("adminCommentTabAll")) + " " + modelData.count
                symbol: look?.symbol ?? "apps"
                selected: strip.settings.category === modelData.name
                onClicked: strip.settings.category = modelData.name
                onActiveFocusChanged: if (activeFocus) wheel.reveal(this)
            }
        }
    }
}
