import Tessellane.Console

// A RemarkDialog that can't be left empty.
RemarkDialog { canConfirm: remark.trim() !== "" }
