import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Asks in which folder a new document is saved. Answers with the folder's id, which is empty for none.
BottomSheet {
    id: sheet

    // Each {id, name}.
    property var folders: []
    property string current

    title: Texts.translate("librarySaveToFolderTitle")

    header: Label {
        text: Texts.translate("librarySaveToFolderSubtitle")
        size: 13
        color: AppColors.textSecondary
    }
    footer: FilledButton {
        Layout.fillWidth: true
        text: Texts.translate("librarySaveHere")
        textWeight: 700
        onClicked: sheet.closeWith(sheet.current)
    }

    Repeater {
        model: [{id: "", name: Texts.translate("libraryRootFolder")}].concat(sheet.folders)

        ChoiceRow {
            id: row

            required property var modelData
            readonly property bool isCurrent: modelData.id === sheet.current

            width: parent.width
            horizontalPadding: 12
            verticalPadding: 12
            radius: 12
            fill: isCurrent ? AppColors.accentSoft : "transparent"
            focus: isCurrent
            text: modelData.name
            onClicked: sheet.current = modelData.id
            Accessible.checkable: true
            Accessible.checked: isCurrent

            contentItem: Row {
                spacing: 12

                Icon { id: symbol; name: row.modelData.id ? "folder" : "home"; size: 20; color: mark.color }
                Label {
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width - symbol.width - mark.width - 24
                    text: row.text
                    size: 14
                    font.weight: row.isCurrent ? 700 : 400
                    color: AppColors.textPrimary
                    elide: Text.ElideRight
                }
                Icon { id: mark; name: row.isCurrent ? "check" : ""; size: 20; color: AppColors.accent }
            }
        }
    }
}
