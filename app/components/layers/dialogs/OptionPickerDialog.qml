import QtQuick
import Tessellane.Components

// Offers a few options, each {value, icon, label} and, as needed, hint. Answers with the chosen value unless it is the
// current one.
LayerDialog {
    id: picker

    property var options: []
    property var current

    preferredWidth: 320
    contentMargin: 0
    contentMaximumHeight: 380
    bottomPadding: 8
    spacing: 12
    actions: TextButton {
        text: Texts.translate("cancel")
        onClicked: picker.close()
    }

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
            Accessible.description: hint.text
            Accessible.checkable: true
            Accessible.checked: isCurrent

            contentItem: Row {
                spacing: 12

                Icon {
                    id: symbol
                    anchors.verticalCenter: parent.verticalCenter
                    name: option.modelData.icon
                    size: 19
                    color: label.color
                }
                Column {
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width - symbol.width - mark.width - 24
                    spacing: 2

                    Label {
                        id: label
                        width: parent.width
                        text: option.text
                        size: 13.5
                        font.weight: option.isCurrent ? 600 : 400
                        elide: Text.ElideRight
                    }
                    Label {
                        id: hint
                        width: parent.width
                        visible: text !== ""
                        text: option.modelData.hint ?? ""
                        size: 12
                        color: AppColors.textSecondary
                        wrapMode: Text.Wrap
                    }
                }
                Icon {
                    id: mark
                    anchors.verticalCenter: parent.verticalCenter
                    name: option.isCurrent ? "check" : ""
                    size: 18
                    color: AppColors.accent
                }
            }
        }
    }
}
