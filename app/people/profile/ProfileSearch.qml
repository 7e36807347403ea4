import QtQuick
import QtQuick.Layouts
import Tessellane.Community
import Tessellane.Components
import Tessellane.People

// Looks for one's own works by their titles. Until there is something to look for, all are there.
FocusScope {
    id: view

    required property string visibility

    signal cancelled()

    focus: true
    Keys.onEscapePressed: cancelled()
    Component.onCompleted: field.forceActiveFocus()

    OwnWorks { id: found; visibility: view.visibility }
    Rectangle {
        anchors.fill: parent
        color: AppColors.pageBackground
    }
    RowLayout {
        id: bar
        width: parent.width
        height: 60

        SearchInputField {
            id: field
            Layout.fillWidth: true
            Layout.leftMargin: 16
            focus: true
            placeholderText: Texts.translate("profileSearchMyArtworks")
            onAccepted: found.keyword = text
            onTextChanged: if (text === "") found.keyword = ""
        }
        TextButton {
            Layout.rightMargin: 8
            text: Texts.translate("cancel")
            onClicked: view.cancelled()
        }
    }
    ArtworkGrid {
        anchors { fill: parent; topMargin: bar.height }
        clip: true
        list: found.works
        showsAuthor: false
        showsStatus: true
        emptyTitle: Texts.translate(found.keyword ? "profileSearchNoResult" : "artworkListEmpty")
    }
}
