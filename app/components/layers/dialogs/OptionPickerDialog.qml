import QtQuick
import Tessellane.Components

// Offers a few options, each {value, icon, label}. Answers with the chosen value unless it is the current one.
LayerDialog {
    id: picker

    property var options: []
    property var current

    preferredWidth: 320
    contentMargin: 0
    contentMaximumHeight: 380
    bottomPadding: 8
    spacing: 12

    Repeater {
        model: picker.options

        ChoiceRow {
            id: option

            required property var modelData
            readonly property bool isCurrent: modelData.value === picker.current

            width: picker.width
            horizontalPadding: 20
            verticalPadding: 12
            fill: isCurrent ? AppColors.accentSoft : "transparent"
            focus: isCurrent
            text: modelData.label
            onClicked: picker.closeWith(isCurrent ? undefined : modelData.value)
            Accessible.checkable: true
            Accessible.checked: isCurrent

            contentItem: Row {
                spacing: 12

                Icon { id: symbol; name: option.modelData.icon; size: 19; color: label.color }
                Label {
                    id: label
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width - symbol.width - mark.width - 24
                    text: option.text
                    size: 13.5
                    font.weight: option.isCurrent ? 600 : 400
                    elide: Text.ElideRight
                }
                Icon { id: mark; name: option.isCurrent ? "check" : ""; size: 18; color: AppColors.accent }
            }
        }
    }
}
