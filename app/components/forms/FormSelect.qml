import QtQuick
import Tessellane.Components

// One of many answers in a Form, each {value, label}, which a menu offers.
Column {
    id: field

    required property string name
    property alias label: caption.text
    property var options: []
    // Stands there until something is chosen.
    property string hint
    readonly property FormEntry entry: FormEntry { control: field; name: field.name }
    readonly property var chosen: options.find(option => option.value === entry.value)

    function choose() {
        Layers.open("Tessellane.Components/PopupMenu", {
            parent: button, y: button.height + 4, minimumWidth: button.width, maximumWidth: button.width,
            entries: options.map(option => Object.assign({checked: option === chosen}, option))
        }, value => { if (value !== undefined) entry.set(value) })
    }

    width: parent?.width ?? 0
    spacing: 6

    FieldLabel { id: caption; isTitle: field.entry.view?.titlesFields ?? false }
    BareButton {
        id: button
        width: parent.width
        implicitHeight: 48
        focusRadius: 14
        hoverEnabled: true
        text: field.chosen?.label ?? field.hint
        Accessible.role: Accessible.ButtonMenu
        Accessible.description: field.label
        background: FieldFrame { hovered: button.hovered; invalid: field.entry.errorText !== "" }
        contentItem: Item {
            Label {
                anchors { left: parent.left; leftMargin: 14; right: arrow.left; verticalCenter: parent.verticalCenter }
                text: button.text
                color: field.chosen ? AppColors.textPrimary : AppColors.textSecondary
                elide: Text.ElideRight
            }
            Icon {
                id: arrow
                anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
                name: "arrow_drop_down"
                size: 24
                color: AppColors.textSecondary
            }
        }
        onClicked: field.choose()
    }
    FieldFoot { width: parent.width; errorText: field.entry.errorText }
}
