import QtQuick
import Tessellane.Ai
import Tessellane.Components

// One of several values, each {value, label}. As long as none is chosen, the AI decides.
BareButton {
    id: row

    required property string label
    required property var options
    property var current

    signal chosen(value: var)

    text: options.find(option => option.value === current)?.label ?? Texts.translate("voziruroDefaultNoOverride")
    focusRadius: 10 + focusGap
    focusColor: AiColors.accentText
    hoverEnabled: true
    Accessible.role: Accessible.ComboBox
    Accessible.name: label
    Accessible.description: text
    onClicked: Layers.open("Tessellane.Components/PopupMenu", {
        parent: row, minimumWidth: box.width, x: box.x,
        entries: options.map(option => Object.assign({checked: option.value === current}, option))
    }, value => { if (value) chosen(value) })

    contentItem: Item {
        implicitWidth: 280
        implicitHeight: 40

        Label {
            width: 84
            height: parent.height
            text: row.label
            size: 13
            color: AiColors.textSecondary
            wrapMode: Text.Wrap
        }
        Surface {
            id: box
            x: 92
            width: parent.width - x
            height: parent.height
            radius: 10
            color: AiColors.control
            borderWidth: 1
            borderColor: AiColors.border

            StateLayer { anchors.fill: parent; control: row; pressed: row.down; radius: 10; color: AiColors.text }
            Label {
                x: 12
                width: parent.width - 44
                height: parent.height
                text: row.text
                size: 13
                color: row.current ? AiColors.text : AiColors.textSecondary
                elide: Text.ElideRight
            }
            Icon {
                anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
                name: "expand_more"
                size: 20
                color: AiColors.textSecondary
            }
        }
    }
}
