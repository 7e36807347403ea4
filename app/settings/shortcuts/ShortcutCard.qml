import QtQuick
import Tessellane.Components
import Tessellane.Settings

// The actions of one group of a list.
Card {
    id: card

    required property ShortcutSettings settings
    required property ShortcutList list
    required property string group
    property string title
    // The ids of the actions that it shows, else all of the group.
    property var offered
    readonly property var actions: list.actions.filter(({id, group}) => group === card.group
                                                                        && (offered?.includes(id) ?? true))

    visible: actions.length > 0
    height: column.height + 16

    Column {
        id: column
        x: 16
        y: 8
        width: parent.width - 24

        Label {
            topPadding: 8
            bottomPadding: 4
            visible: text !== ""
            text: card.title
            size: 13
            font.weight: 700
            color: AppColors.textSecondary
        }
        Repeater {
            model: card.actions

            ShortcutRow {
                required property var modelData

                width: column.width
                settings: card.settings
                list: card.list
                action: modelData.id
                label: Texts.translate(modelData.label)
            }
        }
    }
}
