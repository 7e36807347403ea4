import QtQuick
import Tessellane.Components

// Shows one of many values, each {value, label}, and offers them all in a menu.
BareButton {
    id: field

    property var options: []
    property var current
    // Stands there until something is chosen.
    property string hint
    property bool invalid: false
    readonly property var option: options.find(option => option.value === current)

    signal chosen(value: var)

    implicitHeight: 48
    focusRadius: 14
    hoverEnabled: true
    text: option?.label ?? hint
    Accessible.role: Accessible.ButtonMenu
    onClicked: Layers.open("Tessellane.Components/PopupMenu", {
        parent: field, scheme, y: height + 4, minimumWidth: width, maximumWidth: width,
        entries: options.map(entry => Object.assign({checked: entry === option}, entry))
    }, value => { if (value !== undefined) chosen(value) })

    background: FieldFrame { scheme: field.scheme; hovered: field.hovered; invalid: field.invalid }
    contentItem: Item {
        Label {
            id: label
            anchors { left: parent.left; leftMargin: 14; right: arrow.left; verticalCenter: parent.verticalCenter }
            text: field.text
            color: field.option ? field.scheme.textPrimary : field.scheme.textSecondary
            elide: Text.ElideRight
        }
        Icon {
            id: arrow
            anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
            name: "arrow_drop_down"
            size: 24
            color: field.scheme.textSecondary
        }
    }
}
