import QtQuick
import Tessellane.Components
import Tessellane.Community

// All emoji, by groups and by search.
FocusScope {
    id: picker

    readonly property var groups: [
        {symbol: "schedule", label: "emojiRecent"}, {symbol: "mood", label: "emojiSmileys"},
        {symbol: "waving_hand", label: "emojiPeople"}, {symbol: "pets", label: "emojiNature"},
        {symbol: "restaurant", label: "emojiFood"}, {symbol: "directions_car", label: "emojiTravel"},
        {symbol: "celebration", label: "emojiActivities"}, {symbol: "lightbulb", label: "emojiObjects"},
        {symbol: "tag", label: "emojiSymbols"}, {symbol: "flag", label: "emojiFlags"}]

    signal picked(string emoji)

    EmojiChoice { id: choice }

    Row {
        id: bar
        width: parent.width

        Repeater {
            model: picker.groups

            IconButton {
                required property var modelData
                required property int index
                readonly property bool isChosen: choice.group === index && choice.search === ""

                implicitWidth: bar.width / picker.groups.length
                implicitHeight: 36
                radius: 10
                icon.name: modelData.symbol
                iconSize: 20
                color: isChosen ? AppColors.accent : AppColors.textSecondary
                fillColor: isChosen ? AppColors.accentSoft : "transparent"
                text: Texts.translate(modelData.label)
                Accessible.role: Accessible.RadioButton
                Accessible.checkable: true
                Accessible.checked: isChosen
                onClicked: {
                    choice.search = ""
                    choice.group = index
                    grid.positionViewAtBeginning()
                }
            }
        }
    }
    SwatchGrid {
        id: grid
        anchors { top: bar.bottom; topMargin: 4; bottom: search.top; bottomMargin: 8; left: parent.left; right: parent.right }
        cellWidth: Math.floor(width / 8)
        cellHeight: 44
        model: choice.shown
        delegate: BareButton {
            id: cell

            required property string modelData

            width: grid.cellWidth
            height: grid.cellHeight
            focusPolicy: GridView.isCurrentItem || activeFocus ? Qt.TabFocus : Qt.NoFocus
            focusRadius: 10
            focusGap: 0
            hoverEnabled: true
            text: modelData
            onClicked: {
                choice.use(modelData)
                picker.picked(modelData)
            }

            background: StateLayer { control: cell; pressed: cell.down; radius: 10; color: AppColors.textPrimary }
            contentItem: Text {
                text: cell.modelData
                font: choice.font
                textFormat: Text.PlainText
                horizontalAlignment: Text.AlignHCenter
                verticalAlignment: Text.AlignVCenter
            }
        }
    }
    Label {
        anchors.centerIn: grid
        visible: grid.count === 0
        text: Texts.translate(choice.search ? "emojiNoneFound" : "emojiNoRecents")
        size: 13
        color: AppColors.textSecondary
    }
    SearchInputField {
        id: search
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        placeholderText: Texts.translate("emojiSearch")
        text: choice.search
        onTextChanged: choice.search = text
    }
}
