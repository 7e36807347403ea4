import QtQuick
import Tessellane.Components
import Tessellane.Settings

// News from the makers of the program. Answers "read" when none of it shall come again, and "all" when the user wants to
// see all there is.
LayerDialog {
    id: dialog

    property var announcements: []

    preferredWidth: 380
    contentMaximumHeight: 440
    contentSpacing: 14
    title: Texts.translate("announcementListTitle")
    defaultAction: closeButton
    actions: [
        TextButton {
            text: Texts.translate("announcementViewMore")
            onClicked: dialog.closeWith("all")
        },
        FilledButton {
            id: closeButton
            text: Texts.translate("announcementClose")
            onClicked: dialog.closeWith("read")
        }
    ]

    Repeater {
        model: dialog.announcements

        Column {
            required property var modelData
            required property int index

            width: parent?.width ?? 0
            spacing: 14

            Divider { width: parent.width; visible: parent.index > 0 }
            AnnouncementEntry { width: parent.width; announcement: parent.modelData }
        }
    }
}
