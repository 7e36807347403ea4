import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Editor

// Asks which bead takes the place of another one. Answers with its code.
BottomSheet {
    id: sheet

    required property string code
    // Each {code, color}.
    required property var palette
    readonly property string query: search.text.trim().toLowerCase().replace(/#/g, "")
    readonly property var found: palette.filter(entry => (entry.code + "\n" + entry.color).toLowerCase().includes(query))

    title: Texts.translate("colorReplaceSelectColor", {color: code})
    maximumShare: 0.86
    hasCloseButton: true
    header: SearchInputField {
        id: search
        Layout.fillWidth: true
        focus: true
        placeholderText: Texts.translate("colorSearchHint")
        Accessible.name: placeholderText
    }
    list: SwatchGrid {
        id: grid
        anchors { fill: parent; leftMargin: 20; rightMargin: 20 }
        bottomMargin: 20
        cellWidth: Math.floor(width / Math.floor(width / 56))
        cellHeight: 60
        model: sheet.found

        delegate: ColorTile {
            width: grid.cellWidth
            height: grid.cellHeight
            padding: 4
            isChosen: modelData.code === sheet.code
            onClicked: sheet.closeWith(modelData.code)
        }

        Label {
            parent: grid
            anchors.horizontalCenter: parent.horizontalCenter
            visible: grid.count === 0
            text: Texts.translate("editorNoMatchingColors")
            color: AppColors.textSecondary
        }
    }
}
