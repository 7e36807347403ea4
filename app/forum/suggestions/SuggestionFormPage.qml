import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Forum

// Where the user tells what he wishes for the program.
Page {
    id: page

    title: Texts.translate("suggestionSubmitTitle")
    subtitle: Texts.translate("suggestionSubmitSubtitle")

    PhotoList { id: photoList; most: 3 }
    SuggestionForm {
        id: written
        photos: photoList
        onSubmitted: if (page.enabled) Router.back() // else the user has left already
    }

    component Field: Column {
        property alias title: caption.text

        width: parent?.width ?? 0
        spacing: 8

        SettingTitle { id: caption; width: parent.width }
    }

    ScrollingColumn {
        anchors { fill: parent; bottomMargin: foot.height }
        focus: true
        margin: Math.max(width < 720 ? 16 : 24, (width - 640) / 2)
        spacing: 20
        enabled: !written.sending.running

        Item { width: 1; height: 1 }
        RewardHint { width: parent.width }
        Field {
            title: Texts.translate("suggestionCategory")
            visible: categories.options.length > 0

            ChipChoice {
                id: categories
                width: parent.width
                options: SuggestionLooks.categoryOptions(Suggestions.meta.value)
                current: written.category
                onChosen: value => written.category = value
            }
        }
        Field {
            title: Texts.translate("suggestionFieldTitle")

            TextInputField {
                width: parent.width
                lengthLimit: 30
                showsCounter: true
                placeholderText: Texts.translate("suggestionFieldTitleHint")
                Accessible.name: Texts.translate("suggestionFieldTitle")
                text: written.title
                onTextChanged: written.title = text
            }
        }
        Field {
            title: Texts.translate("suggestionFieldContent")

            TextBox {
                width: parent.width
                fewestLines: 6
                lengthLimit: 1000
                placeholderText: Texts.translate("suggestionFieldContentHint")
                Accessible.name: Texts.translate("suggestionFieldContent")
                text: written.content
                onTextChanged: written.content = text
            }
        }
        PhotoGrid {
            width: parent.width
            photos: photoList
            title: Texts.translate("suggestionFieldImages")
        }
        Field {
            title: Texts.translate("suggestionFieldContact")

            TextInputField {
                width: parent.width
                lengthLimit: 100
                placeholderText: Texts.translate("suggestionFieldContactHint")
                Accessible.name: Texts.translate("suggestionFieldContact")
                text: written.contact
                onTextChanged: written.contact = text
            }
        }
        OptionRow {
            isSwitch: true
            isOn: written.isAnonymous
            icon.name: "visibility_off"
            text: Texts.translate("suggestionAnonymous")
            detail: Texts.translate("suggestionAnonymousHint")
            onClicked: written.isAnonymous = !written.isAnonymous
        }
        Item { width: 1; height: 8 }
    }
    SendingSign { anchors.bottom: foot.top; photos: photoList }
    PageFoot {
        id: foot
        text: Texts.translate("suggestionSubmitAction")
        loading: written.sending.running
        onClicked: written.submit()
    }
}
