import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Components
import Tessellane.Community

// Lets the user choose somebody to mention. Answers with the person. A long press or the menu of a row blocks him.
BottomSheet {
    id: sheet

    // The {kind, id} of what is commented on.
    required property var target

    title: Texts.translate("commentSelectMentionUser")
    hasCloseButton: true
    maximumWidth: 520
    maximumShare: 0.78

    RelatedPeople { id: related; target: sheet.target }

    header: SearchInputField {
        Layout.fillWidth: true
        focus: true
        placeholderText: Texts.translate("commentSearchNickname")
        text: related.search
        onTextChanged: related.search = text
    }
    list: PagedListView {
        anchors.fill: parent
        list: related.people
        margin: 12
        topPadding: 0
        gap: 4
        missing: Texts.translate("commentRelatedUsersLoadFailed")
        emptyView: EmptyStateView {
            icon: "person_off"
            title: Texts.translate("commentNoMentionableUsers")
            subtitle: Texts.translate("commentNoRelatedUsersHint")
        }
        delegate: ChoiceRow {
            id: row

            required property var modelData

            horizontalPadding: 10
            verticalPadding: 8
            radius: 12
            text: modelData.displayName.trim() || Texts.translate("commentAnonymous")
            Accessible.description: detail.text
            Keys.onMenuPressed: PeopleActions.toggleBlock(modelData)
            onPressAndHold: PeopleActions.toggleBlock(modelData)
            onClicked: sheet.closeWith(modelData)

            TapHandler { acceptedButtons: Qt.RightButton; onTapped: PeopleActions.toggleBlock(row.modelData) }

            contentItem: Item {
                implicitHeight: 40

                UserAvatar { id: face; implicitWidth: 40; borderWidth: 1; user: row.modelData }
                Column {
                    anchors { left: face.right; right: signs.left; verticalCenter: parent.verticalCenter; margins: 12 }
                    spacing: 2

                    Label { width: parent.width; text: row.text; font.weight: 700; elide: Text.ElideRight }
                    Label {
                        id: detail
                        width: parent.width
                        text: row.modelData.username.trim() ? "@" + row.modelData.username.trim() : row.modelData.uuid
                        size: 12
                        color: AppColors.textSecondary
                        elide: Text.ElideRight
                    }
                }
                Row {
                    id: signs
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    spacing: 8

                    Icon { visible: row.modelData.isBlocked; name: "block"; size: 18; color: AppColors.danger }
                    Icon { name: "alternate_email"; size: 18 }
                }
            }
        }
    }
}
