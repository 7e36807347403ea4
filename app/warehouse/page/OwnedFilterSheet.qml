import QtQuick
import Tessellane.Components

// Offers all colours, or those that the user has. Answers whether it shall be only these.
BottomSheet {
    id: sheet

    required property bool onlyOwned

    Repeater {
        model: [{value: false, icon: "apps", label: Texts.translate("communityTabAll")},
                {value: true, icon: "check_circle_outline", label: Texts.translate("beadInvOnlyOwned")}]

        PopupMenuRow {
            required property var modelData

            width: parent?.width ?? 0 // none any more when the program ends
            implicitHeight: 48
            entry: Object.assign({checked: modelData.value === sheet.onlyOwned, iconSize: 20}, modelData)
            focus: entry.checked
            onClicked: sheet.closeWith(modelData.value)
        }
    }
}
