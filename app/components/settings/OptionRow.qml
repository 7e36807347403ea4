import QtQuick
import Tessellane.Components

// One of several options, or one that is on or off.
ChoiceRow {
    id: option

    property bool isOn: false
    property bool isSwitch: false
    // Stands below the text.
    property string detail
    // Stands below that, such as a price.
    property string badge
    // In which the text is written, if not in that of the program.
    property string fontFamily

    width: parent.width
    horizontalPadding: 8
    verticalPadding: 10
    radius: 10
    fill: isOn && !isSwitch ? scheme.accentSoft : "transparent"
    Accessible.role: isSwitch ? Accessible.CheckBox : Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: isOn
    Accessible.description: [detail, badge].filter(Boolean).join(", ")

    contentItem: Row {
        spacing: 12

        Icon {
            id: symbol
            anchors.verticalCenter: parent.verticalCenter
            visible: name !== ""
            name: option.icon.name
            size: 19
            color: option.scheme.textSecondary
        }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - mark.width - 12 - (symbol.visible ? symbol.width + 12 : 0)
            spacing: 2

            Label {
                id: label
                width: parent.width
                text: option.text
                font.weight: 600
                color: option.scheme.textPrimary
                wrapMode: Text.Wrap

                Binding { when: option.fontFamily; label.font.family: option.fontFamily }
            }
            Label {
                width: parent.width
                visible: text !== ""
                text: option.detail
                size: 12
                color: option.scheme.textSecondary
                wrapMode: Text.Wrap
            }
            ToneLabel { visible: text !== ""; text: option.badge; textSize: 11 }
        }
        Icon {
            id: mark
            anchors.verticalCenter: parent.verticalCenter
            name: option.isSwitch ? (option.isOn ? "toggle_on" : "toggle_off")
                                  : (option.isOn ? "radio_button_checked" : "radio_button_unchecked")
            size: option.isSwitch ? 36 : 20
            color: option.isOn ? option.scheme.accent : option.scheme.textSecondary
        }
    }
}
