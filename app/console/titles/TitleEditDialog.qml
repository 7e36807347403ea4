import QtQuick
import Tessellane.Components
import Tessellane.Console

// Makes a title, or changes one.
FormDialog {
    id: dialog

    property var editing

    title: Texts.translate(editing ? "adminTitleEdit" : "adminTitleCreate")
    preferredWidth: 480
    form: TitleForm { title: dialog.editing }

    FormLine { name: "title_name"; focus: true; label: Texts.translate("adminTitleNameLabel"); next: description }
    CodeChoice {
        name: "title_type"
        label: Texts.translate("adminTitleTypeLabel")
        codes: TitleLooks.codes(TitleLooks.typeKeys)
    }
    CodeChoice {
        name: "rarity"
        label: Texts.translate("adminTitleRarity")
        codes: TitleLooks.codes(TitleLooks.rarityKeys)
    }
    FormLine { id: description; name: "title_desc"; label: Texts.translate("adminFieldDescription"); next: icon }
    FormLine { id: icon; name: "title_icon"; label: Texts.translate("adminTitleIconUrl"); next: condition }
    FormLine {
        id: condition
        name: "unlock_condition"
        label: Texts.translate("adminTitleUnlockCondition")
        placeholderText: '{"type":"user_level","value":2}'
        next: weight
    }
    FormNumber { id: weight; name: "sort"; label: Texts.translate("adminTitleSortWeight") }
    FormSwitch { id: limited; name: "is_limit"; text: Texts.translate("adminTitleLimited") }
    FormExpiry {
        name: "limit_expire_time"
        visible: limited.isOn
        label: Texts.translate("adminTitleLimitExpireLabel")
        hint: Texts.translate("adminPickExpireDate")
    }
    FormSwitch { name: "status"; text: Texts.translate("adminTitleAvailable") }
    FormFailure {}
}
