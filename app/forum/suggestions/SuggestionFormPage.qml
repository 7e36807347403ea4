import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Forum

// Where the user tells what he wishes for the program.
FormPage {
    title: Texts.translate("suggestionSubmitTitle")
    subtitle: Texts.translate("suggestionSubmitSubtitle")
    sendLabel: Texts.translate("suggestionSubmitAction")
    form: SuggestionForm { photos: PhotoList { most: 3 } }

    RewardHint { width: parent.width }
    FormChoice {
        name: "category"
        visible: options.length > 0
        enabled: Boolean(Suggestions.meta.value)
        opacity: enabled ? 1 : 0
        label: Texts.translate("suggestionCategory")
        options: SuggestionLooks.categoryOptions(Suggestions.meta.value)
    }
    FormLine {
        name: "title"
        focus: true
        label: Texts.translate("suggestionFieldTitle")
        placeholderText: Texts.translate("suggestionFieldTitleHint")
        lengthLimit: 30
        showsCounter: true
    }
    FormText {
        name: "content"
        label: Texts.translate("suggestionFieldContent")
        placeholderText: Texts.translate("suggestionFieldContentHint")
        fewestLines: 6
        lengthLimit: 1000
    }
    FormPhotos { title: Texts.translate("suggestionFieldImages") }
    FormLine {
        name: "contact"
        label: Texts.translate("suggestionFieldContact")
        placeholderText: Texts.translate("suggestionFieldContactHint")
        lengthLimit: 100
    }
    FormSwitch {
        name: "isAnonymous"
        icon.name: "visibility_off"
        text: Texts.translate("suggestionAnonymous")
        detail: Texts.translate("suggestionAnonymousHint")
    }
}
